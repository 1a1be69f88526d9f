import { tidySearch } from '@mobile/platform';
import type { QueryClient } from '@tanstack/react-query';
import { contexts, type DataKey } from '../contexts/screen-contexts';
import { formatterSales } from '../figures/format-sales';
import type { ISalesAggregate, ISalesController } from '../records';
import { applicableFilters, neededDataKeys, resolveScreen } from '../screen/sales-screen';
import type {
  DataSetIds,
  ModuleLocation,
  QueryInput,
  SalesQuery,
  SalesSettings,
} from '../settings';
import type { SalesState } from '../state/sales-state';
import { withNames } from '../state/trail';

/**
 * How figures get onto a screen:
 * 1. `planAt` works out which data sets the screen wants, from its address and the chosen filters.
 * 2. `queries` has each of them loaded and kept, under the ids that it was asked for (a store's, a sector's).
 * 3. `controllerOf` hands a data set to the screen: its rows in the chosen measure and order, and how its loading
 *    stands.
 * 4. Another filter or period asks something else under the same ids. `matchOf` tells whether the rows still answer
 *    what is chosen; if they don't, `useFreshSales` has them asked for anew.
 */

/** What was chosen when a data set was asked for, as texts that can be compared (see `SalesQuery`). */
interface Asked {
  subject: string;
  order?: string;
}

const askedBy = ({ filterKey, sortKey }: SalesQuery): Asked => ({
  subject: JSON.stringify(filterKey),
  order: JSON.stringify(sortKey),
});

interface Loaded {
  success: boolean;
  rows: ISalesAggregate[];
  asked: Asked;
  /** Counts the questions: the answer to a later one has a higher number. */
  turn: number;
  search?: string;
}

/** For every hook that loads figures. A phone that only seems offline asks all the same. */
export const queryOptions = {
  staleTime: 5000,
  retry: 3,
  retryDelay: 2000,
  refetchOnReconnect: 'always',
  refetchOnWindowFocus: false,
  networkMode: 'always',
  // Every answer has new figures: looking for those that stayed takes longer than drawing them.
  structuralSharing: false,
} as const;

/** For a data set that the screen doesn't want. */
const NOT_WANTED: ISalesController = {
  isLoading: false,
  isValidating: false,
  update: async () => {},
};

/** All that data sets are chosen and asked by: the address, the user's scope and what was chosen. */
export function factsOf(state: SalesState, location: ModuleLocation): QueryInput {
  const { initStateRouter: userAccess, checkDate, filters, ...values } = state.get();
  const { address } = location;
  const { ctx } = address;
  return {
    ...location,
    screen: ctx && resolveScreen({ ...address, ctx }, filters.all, userAccess.perm),
    userAccess,
    filters: { ...filters, all: applicableFilters(address, filters.all) },
    filterType: checkDate.type,
    comparation: values.comparation,
    hashList: values.hashList,
    searchInput: tidySearch(values.searchInput),
    countPagination: values.countPagination,
  };
}

/** The figures of one opening of a sales module. A `location` is the address that the module is at. */
export function createControllers(
  { dataSets }: SalesSettings,
  state: SalesState,
  client: QueryClient,
) {
  /** The last controller of each data set. It stays the same object as long as its `inputs` do. */
  const cached = new Map<string, { inputs: unknown[]; controller: ISalesController }>();
  /** The wanted data sets by name, each with the ids that it is loaded for. */
  type Plan = Partial<Record<string, DataSetIds>>;
  let planned:
    | { values: unknown; location: ModuleLocation; facts: QueryInput; plan: Plan }
    | undefined;
  let turns = 0;

  function planAt(location: ModuleLocation) {
    const values = state.get();
    if (planned?.values !== values || planned.location !== location) {
      const facts = factsOf(state, location);
      const served = (facts.screen ? neededDataKeys(facts.screen) : []).flatMap((context) => {
        const found = dataSets.find(facts, context);
        return found ? [found] : [];
      });
      planned = { values, location, facts, plan: Object.fromEntries(served) };
    }
    return planned;
  }

  const queryKey = (name: string, ids: DataSetIds) => [dataSets.cacheKey(name, ids)];

  const queryOf = (name: string, ids: DataSetIds, location: ModuleLocation) => ({
    ...queryOptions,
    queryKey: queryKey(name, ids),
    queryFn: async (): Promise<Loaded> => {
      // From the state as it is now: what was chosen since the last drawing counts.
      const question = dataSets.createQuery(name, ids, planAt(location).facts);
      const asked = askedBy(question);
      const turn = ++turns;
      const answer = await question.fetchRows();
      const { level } = contexts[question.filtersKey];
      const breadCrumbs = withNames(state.get().breadCrumbs, level, answer.rows, ids);
      state.set({ breadCrumbs });
      return { ...answer, asked, turn, search: question.search };
    },
  });

  /** Asks anew. An answer that is still on its way no longer counts: it may be to an older choice. */
  async function update(key: string[]): Promise<void> {
    const filter = { queryKey: key, exact: true };
    const known = client.getQueryState(key);
    // The library goes on waiting for a first answer, even one that never comes. So that question is given up.
    if (known?.fetchStatus === 'fetching' && known.data === undefined)
      await client.cancelQueries(filter);
    await client.refetchQueries(filter);
  }

  function controllerOf(name: string | undefined, location: ModuleLocation): ISalesController {
    const { plan, facts } = planAt(location);
    const ids = name === undefined ? undefined : plan[name];
    if (name === undefined || ids === undefined) return NOT_WANTED;
    const key = queryKey(name, ids);
    const known = client.getQueryState<Loaded>(key);
    const { filtersKey, isSector, isProduct } = dataSets.createQuery(name, ids, facts);
    const { seeBy, orderBy } = facts.filters[filtersKey];
    const inputs = [key[0], known?.data, known?.fetchStatus, known?.error, seeBy, orderBy];
    const last = cached.get(name);
    if (last?.inputs.every((input, i) => input === inputs[i])) return last.controller;
    const hasAnswer = known?.data !== undefined || Boolean(known?.error);
    const controller: ISalesController = {
      sales: known?.data && sorted(known.data.rows, { seeBy, orderBy, isSector, isProduct }),
      // What is wanted and has no answer yet counts as loading, also in the moment before the call goes out.
      isLoading: known?.data === undefined && (known?.fetchStatus === 'fetching' || !hasAnswer),
      isValidating: known?.fetchStatus === 'fetching' || !hasAnswer,
      responseStatus: known?.data?.success,
      error: known?.error ?? undefined,
      search: known?.data?.search,
      update: () => update(key),
    };
    cached.set(name, { inputs, controller });
    return controller;
  }

  return {
    controllerOf,
    /** The data set that has the rows of a context. None as long as an id that it needs isn't known. */
    nameOf: (context: DataKey, location: ModuleLocation) =>
      dataSets.find(planAt(location).facts, context)?.[0],

    /** Changes as soon as other data sets are wanted. */
    wantedKeys: (location: ModuleLocation) =>
      Object.entries(planAt(location).plan)
        .map(([name, ids = {}]) => dataSets.cacheKey(name, ids))
        .join(),

    /** The wanted data sets, as the query library wants to be told them. */
    queries: (location: ModuleLocation) =>
      Object.entries(planAt(location).plan).map(([name, ids = {}]) => ({
        ...queryOf(name, ids, location),
        notifyOnChangeProps: [],
      })),

    /**
     * Rows that the present screen doesn't show, such as the first banner: kept ones, or else new ones. None after a
     * failure.
     */
    async ask(context: DataKey, location: ModuleLocation): Promise<ISalesAggregate[]> {
      const { facts } = planAt(location);
      const served = dataSets.find(facts, context);
      if (!served) return [];
      const { rows } = await client.fetchQuery<Loaded>({
        ...queryOf(...served, location),
        staleTime: ({ state: { data } }) => (data?.success ? queryOptions.staleTime : 0),
      });
      return rows;
    },

    /** Whether the rows of a context answer what is chosen now. */
    matchOf(context: DataKey, location: ModuleLocation) {
      const served = dataSets.find(planAt(location).facts, context);
      if (!served) return { subject: '', isOther: false, isDue: false };
      const known = client.getQueryState<Loaded>(queryKey(...served));
      const asked = known?.data?.asked;
      const { subject, order } = askedBy(dataSets.createQuery(...served, planAt(location).facts));
      const isOther = asked !== undefined && asked.subject !== subject;
      const isOutdated = isOther || (asked !== undefined && asked.order !== order);
      return {
        /** Changes with what is chosen. */
        subject,
        /** The rows are of something else than is chosen now, such as another period, and must not be shown. */
        isOther,
        /** The rows have to be asked for anew, and nobody has done so yet. */
        isDue: isOutdated && known?.fetchStatus === 'idle',
      };
    },

    /** Brings the shown figures up to date, for instance after a night. Where that fails the old ones stay. */
    async renew(location: ModuleLocation): Promise<void> {
      const asked = Object.entries(planAt(location).plan).map(async ([name, ids = {}]) => {
        const { queryKey, queryFn } = queryOf(name, ids, location);
        const loaded = await queryFn();
        const known = client.getQueryData<Loaded>(queryKey);
        const isOutdated = known?.success && known.turn > loaded.turn;
        if (loaded.success && !isOutdated) client.setQueryData(queryKey, loaded);
      });
      await Promise.allSettled(asked);
    },

    /** Asks for all data sets anew, except for those that the settings keep `excludedFromMutateAll`. */
    mutateAll: async (location: ModuleLocation) => {
      const names = dataSets.names.filter(
        (name) => !dataSets.excludedFromMutateAll?.includes(name),
      );
      await Promise.all(names.map((name) => controllerOf(name, location).update()));
    },
  };
}

/** How rows are shown: in which measure and order, and by which of their names they are put in order. */
interface Look {
  seeBy: number;
  orderBy: number;
  isSector?: boolean;
  isProduct?: boolean;
}

/** The rows as they were last shown, so that they are sorted once and not at every drawing. */
const looks = new WeakMap<ISalesAggregate[], { look: string; rows: ISalesController['sales'] }>();

function sorted(sales: ISalesAggregate[], { seeBy, orderBy, ...list }: Look) {
  const look = JSON.stringify([seeBy, orderBy, list]);
  const known = looks.get(sales);
  if (known?.look === look) return known.rows;
  const rows = formatterSales({ sales, filterSeeBy: seeBy, filterOrderBy: orderBy, ...list });
  looks.set(sales, { look, rows });
  return rows;
}
