import { type FetchMode, onDecided } from '@mobile/approval-kind';
import {
  createSharedState,
  type SharedState,
  TimeoutError,
  takeLatest,
  withTimeout,
} from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { type CenterFacts, type CountName, type FlagName, KINDS, type KindCard } from '../kinds';

type Members = Record<CountName, number> & Record<FlagName, boolean>;

/** What `useApproval` gives. */
export interface Approvals extends Members {
  /** How much waits for the user in all; undefined before the first count. */
  pending?: number;
  /** Nothing was missing in that count: the device has a list of every kind. */
  isKnown: boolean;
  /** As `isKnown`, and no service was being asked again during the count. */
  isComplete: boolean;
  /** The id of the store in which it was counted. */
  countedIn?: string;
  /** Asks the services of all kinds. The list of one that fails is emptied. */
  fetchAll(userAD?: string): Promise<void>;
  /**
   * Asks the services of which the device has no list: after a sign-in all, after a change of store some, and after a
   * start those that had failed before.
   */
  fetchUnasked(userAD?: string): Promise<void>;
  /** Asks the services again that have failed. The list of one that fails stays. */
  fetchFailed(userAD?: string): Promise<void>;
  /** The titles of the kinds that could not be loaded. */
  failed: string;
  /** There are services for `fetchUnasked` to ask. */
  hasUnasked: boolean;
}

/** The last question to a kind's service. */
interface LastFetch {
  /** If the service fails, `true` empties the kept list, and 'background' leaves it. */
  asking: FetchMode;
  /**
   * Missing while the answer is awaited. 'heard' when the service has given its list or has failed. 'broken' when the
   * device could not keep the list, or when no answer has come for a minute; it may still come later.
   */
  outcome?: 'heard' | 'broken';
}

/** What was found out about a kind in one count. */
interface Found {
  kind: KindCard;
  waiting: number;
  isLoading: boolean;
}

/** Milliseconds between two counts. */
const RECOUNT_INTERVAL_MS = 5000;
/** Seconds until an answer is no longer waited for. */
const TIMEOUT_SECONDS = 60;

const membersOf = (found: Found[]) =>
  Object.fromEntries(
    found.flatMap(({ kind, waiting, isLoading }) => [
      [kind.count, waiting],
      [kind.loading, isLoading],
    ]),
  ) as Members;

/**
 * Counts what waits for the user's approval, kind by kind.
 *
 * The lists lie on the device. `fetch` asks their services for new ones. `count` only reads the lists, every few seconds
 * and after each answer or decision.
 */
export function createApprovalCenter(firstFacts: CenterFacts) {
  let facts = firstFacts;
  /** The newest question about each kind. */
  const questions = new Map<KindCard, LastFetch>();
  /** The kinds whose service has answered or failed since the user is in this store. */
  const heardFrom = new Set<KindCard>();
  /** The kinds whose service has failed. */
  let failing: KindCard[] = [];
  /** The kinds of which the device has no list. */
  let withoutList: KindCard[] = [];
  const state: SharedState<Approvals> = createSharedState<Approvals>({
    ...membersOf(KINDS.map((kind) => ({ kind, waiting: 0, isLoading: false }))),
    pending: undefined,
    isKnown: false,
    isComplete: false,
    fetchAll: (userAD) => fetch(KINDS, true, userAD),
    fetchUnasked: (userAD) =>
      fetch(
        withoutList.filter((kind) => !isAwaited(kind)),
        'background',
        userAD,
      ),
    fetchFailed: (userAD) => fetch(failing, 'background', userAD),
    failed: '',
    hasUnasked: false,
  });

  const isAwaited = (kind: KindCard) => {
    const question = questions.get(kind);
    return question !== undefined && !question.outcome;
  };
  const storeOf = ({ store }: CenterFacts) => store?.Loja.id;

  async function countKind(kind: KindCard) {
    const { waiting, standing: kept } = await kind.look(facts);
    const question = questions.get(kind);
    // Another window may have loaded the list of another store since. If this window asked again, the two would take the
    // list from each other for ever.
    const isOfOtherStore = kept === 'idle' && kind.isOfStore && heardFrom.has(kind);
    const standing = question?.outcome === 'broken' || isOfOtherStore ? 'failed' : kept;
    // While a service is asked 'background', the number that is known stays in sight.
    const isHidden = question?.asking === true || (standing !== 'loaded' && waiting === 0);
    const isLoading = standing === 'loading' || (isAwaited(kind) && isHidden);
    return { kind, waiting, standing, isLoading };
  }

  const count = takeLatest(async (isLatest) => {
    // Checked first: if a list arrives during the count, this count may still have the number of the old one.
    const isQuiet = !KINDS.some(isAwaited);
    const countedIn = storeOf(facts);
    const found = await Promise.all(KINDS.map(countKind));
    if (!isLatest()) return;
    const isKnown = found.every(({ standing }) => standing === 'loaded');
    const idle = found.filter((it) => !it.isLoading && !isAwaited(it.kind));
    failing = idle.filter(({ standing }) => standing === 'failed').map(({ kind }) => kind);
    withoutList = idle.filter(({ standing }) => standing === 'idle').map(({ kind }) => kind);
    state.set({
      ...membersOf(found),
      pending: found.reduce((all, { waiting }) => all + waiting, 0),
      countedIn,
      isKnown,
      isComplete: isQuiet && isKnown,
      failed: failing.map(({ title }) => title).join(', '),
      hasUnasked: withoutList.length > 0,
    });
  });
  const recount = () => count().catch(({ message }: Error) => console.error(message));

  async function ask(kind: KindCard, asking: FetchMode, userAD: string): Promise<void> {
    const question: LastFetch = { asking };
    const askedIn = storeOf(facts);
    questions.set(kind, question);
    const answer = (async () => kind.refresh(userAD, facts, asking))();
    function end(outcome: LastFetch['outcome']) {
      question.outcome = outcome;
      // The user may be in another store by now.
      if (askedIn === storeOf(facts)) heardFrom.add(kind);
      // If the same kind was asked for again meanwhile, the number of this answer is shown until the next one comes.
      const newer = questions.get(kind);
      if (newer && outcome === 'heard') newer.asking = 'background';
      return recount();
    }
    try {
      await withTimeout(TIMEOUT_SECONDS, answer);
      await end('heard');
    } catch (error) {
      console.error(`Error when refreshing "${kind.title}": ${(error as Error).message}`);
      if (error instanceof TimeoutError)
        void answer.then(() => end('heard')).catch(() => undefined);
      await end('broken');
    }
  }

  async function fetch(kinds: KindCard[], asking: FetchMode, userAD?: string): Promise<void> {
    // After a logout the lists have just been emptied. An answer would leave this user's documents to the next one.
    if (!userAD || !AuthClient.get('ACCESS_TOKEN') || !kinds.length) return;
    const answers = kinds.map((kind) => ask(kind, asking, userAD));
    // Cards show placeholders at once, without waiting for the next count.
    const flags = asking === true ? kinds.map((kind) => [kind.loading, true]) : [];
    state.set({ ...Object.fromEntries(flags), hasUnasked: false });
    void recount();
    await Promise.all(answers);
  }

  return {
    state,
    /** Takes over another user, store or list of tasks, and counts for them until the returned function is called. */
    enter(next: CenterFacts): () => void {
      if (storeOf(next) !== storeOf(facts)) {
        for (const kind of KINDS.filter(({ isOfStore }) => isOfStore)) {
          heardFrom.delete(kind);
          // What is still asked about the former store keeps nobody waiting in this one.
          questions.delete(kind);
        }
      }
      facts = next;
      void recount();
      const timer = setInterval(recount, RECOUNT_INTERVAL_MS);
      const leaveDecisions = onDecided(recount);
      return () => {
        clearInterval(timer);
        leaveDecisions();
      };
    },
  };
}
