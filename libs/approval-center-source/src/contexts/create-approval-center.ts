import { type FetchMode, type LoadStatus, subscribeToDecisions } from '@mobile/approval-kind';
import {
  createSharedState,
  type SharedState,
  TimeoutError,
  takeLatest,
  withTimeout,
} from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { type CountInputs, type CountName, KINDS, type KindCard, type LoadingName } from '../kinds';

type KindCounts = Record<CountName, number> & Record<LoadingName, boolean>;

/** What `useApproval` gives. */
export interface Approvals extends KindCounts {
  /** Of all kinds; undefined before the first count. */
  pending?: number;
  /** The device has a list of every kind. */
  areListsKnown: boolean;
  /** As `areListsKnown`, and no service was being asked during the count. */
  isComplete: boolean;
  /** The id of the store in which it was counted. */
  countedIn?: string;
  /** Asks the services of all kinds. The list of one that fails is emptied. */
  fetchAll(userAD?: string): Promise<void>;
  /**
   * Asks the services of which the device has no list: after a sign-in all, after a change of store some, after a start
   * those that had failed.
   */
  fetchMissingLists(userAD?: string): Promise<void>;
  /** Asks the services again that have failed. The list of one that fails stays. */
  retryFailed(userAD?: string): Promise<void>;
  /** Of the kinds that could not be loaded. */
  failedTitles: string;
  /** There are services for `fetchMissingLists` to ask. */
  hasMissingLists: boolean;
}

/** The last request to a kind's service. */
interface KindRequest {
  mode: FetchMode;
  /**
   * Missing while the request runs. 'recorded': the device has noted the list or the failure. 'lost': it could not keep
   * the list, or no answer came for a minute; it may still come.
   */
  outcome?: 'recorded' | 'lost';
}

/** What one count has found out about a kind. */
interface Found {
  kind: KindCard;
  waiting: number;
  isLoading: boolean;
}

/**
 * The mode `true`: cards show placeholders meanwhile, and a failure empties the kept list. 'background' leaves a known
 * list alone.
 */
const FOREGROUND = true satisfies FetchMode;
const RECOUNT_INTERVAL_MS = 5000;
const TIMEOUT_SECONDS = 60;

const getKindCounts = (found: Found[]) =>
  Object.fromEntries(
    found.flatMap(({ kind, waiting, isLoading }) => [
      [kind.countName, waiting],
      [kind.loadingName, isLoading],
    ]),
  ) as KindCounts;

/**
 * Counts what waits for the user's approval.
 *
 * The lists lie on the device. `fetchKinds` asks their services for new ones. `count` only reads the lists, after each
 * answer or decision, and every few seconds.
 */
export function createApprovalCenter(initialInputs: CountInputs) {
  let inputs = initialInputs;
  /** The newest of each kind. */
  const requests = new Map<KindCard, KindRequest>();
  let failedKinds: KindCard[] = [];
  /** The kinds of which the device has no list. */
  let missingKinds: KindCard[] = [];
  const state: SharedState<Approvals> = createSharedState<Approvals>({
    ...getKindCounts(KINDS.map((kind) => ({ kind, waiting: 0, isLoading: false }))),
    pending: undefined,
    areListsKnown: false,
    isComplete: false,
    fetchAll: (userAD) => fetchKinds(KINDS, FOREGROUND, userAD),
    fetchMissingLists: (userAD) =>
      fetchKinds(
        missingKinds.filter((kind) => !isFetching(kind)),
        'background',
        userAD,
      ),
    retryFailed: (userAD) => fetchKinds(failedKinds, 'background', userAD),
    failedTitles: '',
    hasMissingLists: false,
  });

  const isFetching = (kind: KindCard) => {
    const request = requests.get(kind);
    return request !== undefined && !request.outcome;
  };
  const getStoreId = ({ store }: CountInputs) => store?.Loja.id;

  async function countKind(kind: KindCard) {
    const { waiting, loadStatus: storedStatus } = await kind.countStored(inputs);
    const request = requests.get(kind);
    const loadStatus = request?.outcome === 'lost' ? 'failed' : storedStatus;
    // While a service is asked 'background', the known number stays in sight.
    const isNumberHidden =
      request?.mode === FOREGROUND || (loadStatus !== 'loaded' && waiting === 0);
    const isLoading = loadStatus === 'loading' || (isFetching(kind) && isNumberHidden);
    return { kind, waiting, loadStatus, isLoading };
  }

  const count = takeLatest(async (isLatest) => {
    // Checked first: if a list arrives during the count, the old one may have been counted.
    const areAllFetched = !KINDS.some(isFetching);
    const countedIn = getStoreId(inputs);
    const found = await Promise.all(KINDS.map(countKind));
    if (!isLatest()) return;
    const areListsKnown = found.every(({ loadStatus }) => loadStatus === 'loaded');
    const settled = found.filter((it) => !it.isLoading && !isFetching(it.kind));
    const kindsThatAre = (status: LoadStatus) =>
      settled.filter(({ loadStatus }) => loadStatus === status).map(({ kind }) => kind);
    failedKinds = kindsThatAre('failed');
    missingKinds = kindsThatAre('idle');
    state.set({
      ...getKindCounts(found),
      pending: found.reduce((all, { waiting }) => all + waiting, 0),
      countedIn,
      areListsKnown,
      isComplete: areAllFetched && areListsKnown,
      failedTitles: failedKinds.map(({ title }) => title).join(', '),
      hasMissingLists: missingKinds.length > 0,
    });
  });
  const recount = () => count().catch(({ message }: Error) => console.error(message));

  async function fetchKind(kind: KindCard, mode: FetchMode, userAD: string): Promise<void> {
    const request: KindRequest = { mode };
    requests.set(kind, request);
    // Async, since `refresh` may also throw at once, or give no promise.
    const fetching = (async () => kind.refresh(userAD, inputs, mode))();
    function finish(outcome: KindRequest['outcome']) {
      request.outcome = outcome;
      // If the kind was asked for again meanwhile, this answer's number is shown until the next one comes.
      const newer = requests.get(kind);
      if (newer && outcome === 'recorded') newer.mode = 'background';
      return recount();
    }
    try {
      await withTimeout(TIMEOUT_SECONDS, fetching);
      await finish('recorded');
    } catch (error) {
      console.error(`Error when refreshing "${kind.title}": ${(error as Error).message}`);
      // The list may still come. Until then the request counts as lost, and the user can ask again.
      if (error instanceof TimeoutError)
        void fetching.then(() => finish('recorded')).catch(() => undefined);
      await finish('lost');
    }
  }

  async function fetchKinds(kinds: KindCard[], mode: FetchMode, userAD?: string): Promise<void> {
    // After a logout, an answer would leave this user's documents to the next one.
    if (!userAD || !AuthClient.get('ACCESS_TOKEN') || !kinds.length) return;
    const fetches = kinds.map((kind) => fetchKind(kind, mode, userAD));
    // Until the next count, cards show placeholders, and no page asks for the missing lists again.
    const flags = mode === FOREGROUND ? kinds.map((kind) => [kind.loadingName, true]) : [];
    state.set({ ...Object.fromEntries(flags), hasMissingLists: false });
    void recount();
    await Promise.all(fetches);
  }

  return {
    sharedState: state,
    /** Counts for a user and store. Gives a function that stops it. */
    startCounting(next: CountInputs): () => void {
      // Another user begins with a restart of the app.
      if (getStoreId(next) !== getStoreId(inputs)) {
        // Requests for the former store keep nobody waiting in this one.
        for (const kind of KINDS) if (kind.listsOneStore) requests.delete(kind);
      }
      inputs = next;
      void recount();
      const timer = setInterval(recount, RECOUNT_INTERVAL_MS);
      const unsubscribe = subscribeToDecisions(recount);
      return () => {
        clearInterval(timer);
        unsubscribe();
      };
    },
  };
}
