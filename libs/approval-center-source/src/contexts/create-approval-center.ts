import { createState, latest, type State } from '@mobile/feature-kit';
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
  /** Whether nothing was missing in that count. */
  isKnown: boolean;
  /** Nor was anything just being asked for anew. */
  isComplete: boolean;
  /** The id of the store in which it was counted. */
  countedIn?: string;
  /** Has every kind ask its service anew. */
  fetchAll(userAD?: string): Promise<void>;
  /** Does so only if something was never asked for since the user signed in. */
  fetchUnasked(userAD?: string): Promise<void>;
  /** The titles of the kinds that could not be loaded. */
  failed: string;
  /** Something was never asked for since the user signed in. */
  hasUnasked: boolean;
}

interface Found {
  kind: ApprovalKind;
  waiting: number;
  isLoading: boolean;
}

const RECOUNT_TIME = 5000;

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
  /** Of a kind that is asked for twice, the first answer is shown. */
  const awaited = new Set<ApprovalKind>();
  let running = 0;
  /** Kinds whose last refresh broke down on the device itself. */
  const broken = new Set<ApprovalKind>();
  const state: State<Approvals> = createState<Approvals>({
    ...membersOf(KINDS.map((kind) => ({ kind, waiting: 0, isLoading: false }))),
    pending: undefined,
    isKnown: false,
    isComplete: false,
    fetchAll,
    fetchUnasked,
    failed: '',
    hasUnasked: false,
  });

  async function look(kind: ApprovalKind) {
    const { waiting, standing } = await kind.look(facts);
    return { kind, waiting, standing: broken.has(kind) ? ('failed' as const) : standing };
  }

  const count = latest(async (isNewest) => {
    // A list that arrives while the others are counted must not look like one that has grown.
    const isQuiet = running === 0;
    const countedIn = facts.store?.Loja.id;
    const looks = await Promise.all(KINDS.map(look));
    if (!isNewest()) return;
    const found = looks.map((it) => ({
      ...it,
      isLoading: it.standing === 'coming' || awaited.has(it.kind),
    }));
    const isKnown = found.every(({ standing }) => standing === 'loaded');
    const idle = found.filter(({ isLoading }) => !isLoading);
    state.set({
      ...membersOf(found),
      pending: found.reduce((all, { waiting }) => all + waiting, 0),
      countedIn,
      isKnown,
      isComplete: isQuiet && isKnown,
      failed: idle
        .filter(({ standing }) => standing === 'failed')
        .map(({ kind }) => kind.title)
        .join(', '),
      hasUnasked: idle.some(({ standing }) => standing === 'unasked'),
    });
  });
  const recount = () => count().catch(({ message }: Error) => console.error(message));

  async function refresh(kind: ApprovalKind, userAD: string): Promise<void> {
    running++;
    awaited.add(kind);
    state.set({ [kind.loading]: true });
    try {
      await kind.refresh(userAD, facts);
      broken.delete(kind);
    } catch (error) {
      broken.add(kind);
      console.error(`Error when refreshing "${kind.title}": ${(error as Error).message}`);
    }
    running--;
    awaited.delete(kind);
    await recount();
  }

  async function fetchAll(userAD?: string): Promise<void> {
    // Whoever signs out would leave their documents to the next user: the lists have just been forgotten.
    if (!userAD || !AuthClient.get('ACCESS_TOKEN')) return;
    state.set({ hasUnasked: false });
    await Promise.all(KINDS.map((kind) => refresh(kind, userAD)));
  }

  async function fetchUnasked(userAD?: string): Promise<void> {
    if (state.get().hasUnasked) await fetchAll(userAD);
  }

  return {
    state,
    /** For the moment at which the line is back. */
    async fetchFailed(userAD?: string): Promise<void> {
      if (state.get().failed) await fetchAll(userAD);
    },
    /** Counts for this user and these tasks, at once and every few seconds, until they are left. */
    enter(next: CenterFacts): () => void {
      facts = next;
      void recount();
      const timer = setInterval(recount, RECOUNT_TIME);
      return () => clearInterval(timer);
    },
  };
}
