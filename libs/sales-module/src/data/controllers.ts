import { normalizeSearch } from '@mobile/platform';
import type { QueryClient } from '@tanstack/react-query';
import { contexts, type DataKey } from '../contexts/screen-contexts';
import { formatterSales } from '../figures/format-sales';
import type { ISalesAggregate, ISalesController } from '../records';
import { applicableFiltersAt, neededDataKeys, resolveScreen } from '../screen/sales-screen';
import type {
  DataSetIds,
  ModuleLocation,
  QueryInput,
  SalesQuery,
  SalesSettings,
} from '../settings';
import { addBreadCrumbs } from '../state/bread-crumbs';
import type { SalesState } from '../state/sales-state';

/**
 * How figures get onto a screen:
 * 1. `neededAt` works out from the address and the filters what the screen lists: a `DataKey` such as `stores`.
 *    `dataSets` finds the module's data set for it: for some users the stores of a region, for others those of a
 *    banner.
 * 2. `queries` loads each data set, cached by its ids (a store's, a sector's).
 * 3. `controllerOf` gives the screen its rows in the chosen measure and order, and their load status.
 * 4. Another filter or period changes the request, but not the ids: `freshnessOf` tells whether the rows still belong
 *    to the chosen filters; if not, `useFreshSales` fetches them again.
 */

/** The keys of a `SalesQuery`, as comparable texts. */
interface QueryKeys {
  filterKey: string;
  sortKey?: string;
}

const keysOf = ({ filterKey, sortKey }: SalesQuery): QueryKeys => ({
  filterKey: JSON.stringify(filterKey),
  sortKey: JSON.stringify(sortKey),
});

interface Loaded {
  /** False after a failed call, which has no rows. */
  success: boolean;
  rows: ISalesAggregate[];
  queryKeys: QueryKeys;
  /** A later request has a higher number, whenever its answer comes. */
  requestNumber: number;
  searchedFor?: string;
}

/** Times in ms. A phone that only seems offline sends requests, too. */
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

const NOT_NEEDED: ISalesController = {
  isLoading: false,
  isValidating: false,
  update: async () => {},
};

function queryInputOf(state: SalesState, location: ModuleLocation): QueryInput {
  const { initStateRouter: userAccess, checkDate, filters, ...values } = state.get();
  const { address } = location;
  const { ctx } = address;
  return {
    ...location,
    screen: ctx && resolveScreen({ ...address, ctx }, filters.all, userAccess.perm),
    userAccess,
    filters: { ...filters, all: applicableFiltersAt(address, filters.all) },
    filterType: checkDate.type,
    comparation: values.comparation,
    hashList: values.hashList,
    searchInput: normalizeSearch(values.searchInput),
    countPagination: values.countPagination,
  };
}

/** The figures of a sales module, for as long as it is open. */
export function createControllers(
  { dataSets }: SalesSettings,
  state: SalesState,
  client: QueryClient,
) {
  /** The last controller of each data set. It stays the same object as long as its `inputs` do. */
  const cached = new Map<string, { inputs: unknown[]; controller: ISalesController }>();
  /** What the screen needs, for these `values` (the state) and this `location`. */
  let lastNeeded:
    | {
        values: unknown;
        location: ModuleLocation;
        input: QueryInput;
        idsByDataSet: Partial<Record<string, DataSetIds>>;
      }
    | undefined;
  let requestCount = 0;

  function neededAt(location: ModuleLocation) {
    const values = state.get();
    if (lastNeeded?.values !== values || lastNeeded.location !== location) {
      const input = queryInputOf(state, location);
      const neededDataSets = (input.screen ? neededDataKeys(input.screen) : []).flatMap(
        (dataKey) => {
          const dataSet = dataSets.find(input, dataKey);
          return dataSet ? [dataSet] : [];
        },
      );
      lastNeeded = { values, location, input, idsByDataSet: Object.fromEntries(neededDataSets) };
    }
    return lastNeeded;
  }

  const queryKey = (name: string, ids: DataSetIds) => [dataSets.cacheKey(name, ids)];

  const queryOf = (name: string, ids: DataSetIds, location: ModuleLocation) => ({
    ...queryOptions,
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: `freshnessOf` sees to other filters
    queryKey: queryKey(name, ids),
    queryFn: async (): Promise<Loaded> => {
      // From the state as it is now: filters chosen since the last render count.
      const query = dataSets.createQuery(name, ids, neededAt(location).input);
      const queryKeys = keysOf(query);
      const requestNumber = ++requestCount;
      const answer = await query.fetchRows();
      const { level } = contexts[query.filtersContext];
      // The names of these rows stand above the screens that they lead to.
      const breadCrumbs = addBreadCrumbs(state.get().breadCrumbs, level, answer.rows, ids);
      state.set({ breadCrumbs });
      return { ...answer, queryKeys, requestNumber, searchedFor: query.search };
    },
  });

  /** Fetches again. An answer still on its way may belong to older filters, and no longer counts. */
  async function update(key: string[]): Promise<void> {
    const filter = { queryKey: key, exact: true };
    const queryState = client.getQueryState(key);
    // `refetchQueries` would wait for a first answer on its way, even for one that never comes.
    if (queryState?.fetchStatus === 'fetching' && queryState.data === undefined)
      await client.cancelQueries(filter);
    await client.refetchQueries(filter);
  }

  function controllerOf(name: string | undefined, location: ModuleLocation): ISalesController {
    const { idsByDataSet, input } = neededAt(location);
    const ids = name === undefined ? undefined : idsByDataSet[name];
    if (name === undefined || ids === undefined) return NOT_NEEDED;
    const key = queryKey(name, ids);
    const queryState = client.getQueryState<Loaded>(key);
    // Sends nothing: a query only describes its request.
    const { filtersContext, isSector, isProduct } = dataSets.createQuery(name, ids, input);
    const { seeBy, orderBy } = input.filters[filtersContext];
    /** All that the controller is made of. */
    const inputs = [
      key[0],
      queryState?.data,
      queryState?.fetchStatus,
      queryState?.error,
      seeBy,
      orderBy,
    ];
    const lastCached = cached.get(name);
    if (lastCached?.inputs.every((before, index) => before === inputs[index]))
      return lastCached.controller;
    const hasAnswer = queryState?.data !== undefined || Boolean(queryState?.error);
    const controller: ISalesController = {
      sales:
        queryState?.data && sortRows(queryState.data.rows, { seeBy, orderBy, isSector, isProduct }),
      // What has no answer yet counts as loading, also before the request goes out.
      isLoading:
        queryState?.data === undefined && (queryState?.fetchStatus === 'fetching' || !hasAnswer),
      isValidating: queryState?.fetchStatus === 'fetching' || !hasAnswer,
      responseStatus: queryState?.data?.success,
      error: queryState?.error ?? undefined,
      search: queryState?.data?.searchedFor,
      update: () => update(key),
    };
    cached.set(name, { inputs, controller });
    return controller;
  }

  return {
    controllerOf,
    /** None as long as an id that the data set needs isn't known. */
    dataSetNameOf: (dataKey: DataKey, location: ModuleLocation) =>
      dataSets.find(neededAt(location).input, dataKey)?.[0],

    /** Changes as soon as the screen needs other data sets. */
    neededKeys: (location: ModuleLocation) =>
      Object.entries(neededAt(location).idsByDataSet)
        .map(([name, ids = {}]) => dataSets.cacheKey(name, ids))
        .join(),

    /** The options for `useQueries`. */
    queries: (location: ModuleLocation) =>
      Object.entries(neededAt(location).idsByDataSet).map(([name, ids = {}]) => ({
        ...queryOf(name, ids, location),
        // Whoever shows figures follows them through `useSales`.
        notifyOnChangeProps: [],
      })),

    freshnessOf(dataKey: DataKey, location: ModuleLocation) {
      const { input } = neededAt(location);
      const dataSet = dataSets.find(input, dataKey);
      if (!dataSet) return { filterKey: '', hasOtherFilters: false, needsRefetch: false };
      const queryState = client.getQueryState<Loaded>(queryKey(...dataSet));
      const loaded = queryState?.data?.queryKeys;
      const { filterKey, sortKey } = keysOf(dataSets.createQuery(...dataSet, input));
      const hasOtherFilters = loaded !== undefined && loaded.filterKey !== filterKey;
      const isOutdated = hasOtherFilters || (loaded !== undefined && loaded.sortKey !== sortKey);
      return {
        filterKey,
        /** The rows belong to other filters, such as another period, and must not be shown. */
        hasOtherFilters,
        /** The rows are outdated, and nobody is fetching them yet. */
        needsRefetch: isOutdated && queryState?.fetchStatus === 'idle',
      };
    },

    /** Updates the shown figures, for instance after a night. After a failure the old ones stay. */
    async refresh(location: ModuleLocation): Promise<void> {
      const refreshes = Object.entries(neededAt(location).idsByDataSet).map(
        async ([name, ids = {}]) => {
          const { queryKey, queryFn } = queryOf(name, ids, location);
          // Not through the client, which would put a failure in the place of the old rows.
          const loaded = await queryFn();
          const latest = client.getQueryData<Loaded>(queryKey);
          const isOutdated = latest?.success && latest.requestNumber > loaded.requestNumber;
          if (loaded.success && !isOutdated) client.setQueryData(queryKey, loaded);
        },
      );
      await Promise.allSettled(refreshes);
    },

    /** For other apps: fetches again what the screen needs. */
    mutateAll: async (location: ModuleLocation) => {
      const names = dataSets.names.filter(
        (name) => !dataSets.excludedFromMutateAll?.includes(name),
      );
      await Promise.all(names.map((name) => controllerOf(name, location).update()));
    },
  };
}

interface SortOptions {
  seeBy: number;
  orderBy: number;
  isSector?: boolean;
  isProduct?: boolean;
}

/** As last shown: rows aren't sorted at every render. */
const sortedRows = new WeakMap<
  ISalesAggregate[],
  { sortKey: string; rows: ISalesController['sales'] }
>();

function sortRows(sales: ISalesAggregate[], { seeBy, orderBy, ...list }: SortOptions) {
  const sortKey = JSON.stringify([seeBy, orderBy, list]);
  const lastSorted = sortedRows.get(sales);
  if (lastSorted?.sortKey === sortKey) return lastSorted.rows;
  const rows = formatterSales({ sales, filterSeeBy: seeBy, filterOrderBy: orderBy, ...list });
  sortedRows.set(sales, { sortKey, rows });
  return rows;
}
