import { type Asking, onDecided } from '@mobile/approval-kind';
import { createState, latest, type State, TooLate, within } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import {
  type ApprovalKind,
  type CenterFacts,
  type CountName,
  type FlagName,
  KINDS,
} from '../kinds';

type Members = Record<CountName, number> & Record<FlagName, boolean>;

/** What `useApproval` gives. */
export interface Approvals extends Members {
  /** Everything that waits for the user; nothing before the first count. */
  pending?: number;
  /** Whether nothing was missing in that count, and all of it was heard today. */
  isKnown: boolean;
  /** Nor was anything just being asked for anew. */
  isComplete: boolean;
  /** The id of the store in which it was counted. */
  countedIn?: string;
  /** Has every kind ask its service anew. A list that can't be had is emptied. */
  fetchAll(userAD?: string): Promise<void>;
  /** Asks for what nobody has asked for yet, today and since the start. A list that can't be had stays as it was. */
  fetchUnasked(userAD?: string): Promise<void>;
  /** Asks again for what could not be loaded. A list that can't be had stays as it was. */
  fetchFailed(userAD?: string): Promise<void>;
  /** The titles of the kinds that could not be loaded. */
  failed: string;
  /** Something was not asked for yet, today or since the start. */
  hasUnasked: boolean;
}

interface Question {
  asking: Asking;
  /** The device could not keep the answer, or there is none after a minute: it may still come. */
  outcome?: 'heard' | 'broken';
}

interface Found {
  kind: ApprovalKind;
  waiting: number;
  isLoading: boolean;
}

const RECOUNT_TIME = 5000;
/** Seconds. */
const PATIENCE = 60;

const membersOf = (found: Found[]) =>
  Object.fromEntries(
    found.flatMap(({ kind, waiting, isLoading }) => [
      [kind.count, waiting],
      [kind.loading, isLoading],
    ]),
  ) as Members;

/** How much waits for the user's approval, kind by kind. */
export function createApprovalCenter(firstFacts: CenterFacts) {
  let facts = firstFacts;
  /** The newest one about each kind. */
  const questions = new Map<ApprovalKind, Question>();
  /** What the device has of the others is of yesterday, or of before the start. */
  const heardOf = new Set<ApprovalKind>();
  let failing: ApprovalKind[] = [];
  /** Those of which nobody has told anything, though they were asked for: the user's rights came later. */
  let untold: ApprovalKind[] = [];
  const state: State<Approvals> = createState<Approvals>({
    ...membersOf(KINDS.map((kind) => ({ kind, waiting: 0, isLoading: false }))),
    pending: undefined,
    isKnown: false,
    isComplete: false,
    fetchAll: (userAD) => fetch(KINDS, true, userAD),
    fetchUnasked: (userAD) => fetch(KINDS.filter(isUnasked), 'quietly', userAD),
    fetchFailed: (userAD) => fetch(failing, 'quietly', userAD),
    failed: '',
    hasUnasked: false,
  });

  const isAwaited = (kind: ApprovalKind) => {
    const question = questions.get(kind);
    return question !== undefined && !question.outcome;
  };
  const isUnasked = (kind: ApprovalKind) =>
    (!heardOf.has(kind) || untold.includes(kind)) && !isAwaited(kind);
  const storeOf = ({ store }: CenterFacts) => store?.Loja.id;

  async function look(kind: ApprovalKind) {
    const { waiting, standing: known } = await kind.look(facts);
    const question = questions.get(kind);
    // Another window may have had the list of another store since: both would go on asking in turns.
    const isTaken = known === 'unasked' && kind.isOfStore && heardOf.has(kind);
    const standing = question?.outcome === 'broken' || isTaken ? 'failed' : known;
    // What is there stays in sight while it is renewed.
    const isHidden = question?.asking === true || (standing !== 'loaded' && waiting === 0);
    const isLoading = standing === 'coming' || (isAwaited(kind) && isHidden);
    return { kind, waiting, standing, isLoading };
  }

  const count = latest(async (isNewest) => {
    // A list that arrives while the others are counted must not look like one that has grown.
    const isQuiet = !KINDS.some(isAwaited);
    const countedIn = storeOf(facts);
    const found = await Promise.all(KINDS.map(look));
    if (!isNewest()) return;
    const isKnown = found.every((it) => it.standing === 'loaded' && heardOf.has(it.kind));
    const idle = found.filter((it) => !it.isLoading && !isAwaited(it.kind));
    failing = idle.filter(({ standing }) => standing === 'failed').map(({ kind }) => kind);
    untold = idle.filter(({ standing }) => standing === 'unasked').map(({ kind }) => kind);
    state.set({
      ...membersOf(found),
      pending: found.reduce((all, { waiting }) => all + waiting, 0),
      countedIn,
      isKnown,
      isComplete: isQuiet && isKnown,
      failed: failing.map(({ title }) => title).join(', '),
      hasUnasked: idle.some(({ kind }) => isUnasked(kind)),
    });
  });
  const recount = () => count().catch(({ message }: Error) => console.error(message));

  async function ask(kind: ApprovalKind, asking: Asking, userAD: string): Promise<void> {
    const question: Question = { asking };
    const askedIn = storeOf(facts);
    questions.set(kind, question);
    const answer = (async () => kind.refresh(userAD, facts, asking))();
    function end(outcome: Question['outcome']) {
      question.outcome = outcome;
      // The user may be in another store by now.
      if (!kind.isOfStore || askedIn === storeOf(facts)) heardOf.add(kind);
      // Of a kind that is asked for twice, the first answer is shown.
      const newer = questions.get(kind);
      if (newer && outcome === 'heard') newer.asking = 'quietly';
      return recount();
    }
    try {
      await within(PATIENCE, answer);
      await end('heard');
    } catch (error) {
      console.error(`Error when refreshing "${kind.title}": ${(error as Error).message}`);
      if (error instanceof TooLate) void answer.then(() => end('heard')).catch(() => undefined);
      await end('broken');
    }
  }

  async function fetch(kinds: ApprovalKind[], asking: Asking, userAD?: string): Promise<void> {
    // Whoever signs out would leave their documents to the next user: the lists have just been forgotten.
    if (!userAD || !AuthClient.get('ACCESS_TOKEN') || !kinds.length) return;
    const answers = kinds.map((kind) => ask(kind, asking, userAD));
    // Who opens the center right now finds placeholders.
    const flags = asking === true ? kinds.map((kind) => [kind.loading, true]) : [];
    state.set({ ...Object.fromEntries(flags), hasUnasked: false });
    void recount();
    await Promise.all(answers);
  }

  return {
    state,
    /** Another day has begun: all that is known is of yesterday. */
    renew(): void {
      heardOf.clear();
      void recount();
    },
    /** Counts for this user and these tasks, at once and every few seconds, until they are left. */
    enter(next: CenterFacts): () => void {
      if (storeOf(next) !== storeOf(facts)) {
        for (const kind of KINDS.filter(({ isOfStore }) => isOfStore)) {
          heardOf.delete(kind);
          // What is still asked about the former store keeps nobody waiting in this one.
          questions.delete(kind);
        }
      }
      facts = next;
      void recount();
      const timer = setInterval(recount, RECOUNT_TIME);
      const leaveDecisions = onDecided(recount);
      return () => {
        clearInterval(timer);
        leaveDecisions();
      };
    },
  };
}
