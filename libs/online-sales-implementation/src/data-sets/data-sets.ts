import { clock } from '@mobile/platform';
import {
  buildBody,
  type DataSetIds,
  type DataSets,
  filtersKeyOf,
  type QueryInput,
  type RequestName,
  type SalesArguments,
  type SalesQuery,
  salesRequests,
} from '@mobile/sales-module';
import { ask } from '../api/ask';
import { Endpoints, Url } from '../api/service';
import { askListDetail } from '../api/user-lists';
import { env } from '../env';
import { type ControllerName, controllerNames, serve } from './serve';

/**
 * How each data set of the module is asked for at the service, and under which key its figures are kept. Which data set
 * a screen needs is found in `serve.ts`.
 */

export type AggregateName = Exclude<ControllerName, 'customProductListDetail'>;

/** For each data set the request that loads it, and the path and word that its cache key begins with. */
export const bindings: Record<
  AggregateName,
  { request: RequestName; path: keyof typeof Endpoints; word: string }
> = {
  flagSalesByAllFlags: { request: 'fetchSalesAllFlags', path: 'flag', word: 'all' },
  flagSalesByFlag: { request: 'fetchSalesByFlag', path: 'flag', word: 'flags' },
  flagSalesBySector: {
    request: 'fetchFlagSalesBySector',
    path: 'sectorByFlag',
    word: 'flagsBySector',
  },
  regionalSalesByFlag: { request: 'fetchRegionalSalesByFlag', path: 'regional', word: 'flag' },
  regionalSalesByRegionals: {
    request: 'fetchRegionalSalesByRegionals',
    path: 'regional',
    word: 'regionals',
  },
  regionalSalesBySector: {
    request: 'fetchRegionalSalesBySector',
    path: 'sectorByRegional',
    word: 'regionalsBySector',
  },
  storeSalesByFlag: { request: 'fetchStoreSalesByFlag', path: 'store', word: 'flag' },
  storeSalesByRegional: { request: 'fetchStoreSalesByRegional', path: 'store', word: 'regional' },
  storeSalesByStores: { request: 'fetchStoreSalesByStores', path: 'store', word: 'stores' },
  storeSalesBySector: {
    request: 'fetchStoreSalesBySector',
    path: 'sector',
    word: 'storesBySector',
  },
  sectorSalesByFlag: { request: 'fetchSectorsByFlag', path: 'sectorByFlag', word: 'flag' },
  sectorSalesByRegional: {
    request: 'fetchSectorsByRegional',
    path: 'sectorByRegional',
    word: 'regional',
  },
  sectorSalesByStore: { request: 'fetchSectorSalesByStore', path: 'sector', word: 'store' },
  sectionSalesByFlag: { request: 'fetchSectionsByFlag', path: 'sectionByFlag', word: 'flag' },
  sectionSalesByRegional: {
    request: 'fetchSectionsByRegional',
    path: 'sectionByRegional',
    word: 'regional',
  },
  sectionSalesByStore: { request: 'fetchSectionsByStore', path: 'sectionByStore', word: 'store' },
  productSalesByFlagAndSector: {
    request: 'fetchProductsByFlagAndSector',
    path: 'productByFlag',
    word: 'flag',
  },
  productSalesByRegionalAndSector: {
    request: 'fetchProductsByRegionalAndSector',
    path: 'productByRegional',
    word: 'regional',
  },
  productSalesByStoreAndSector: {
    request: 'fetchProductsByStoreAndSector',
    path: 'product',
    word: 'store',
  },
};

/**
 * What the service is asked to search for. It knows names alone: a SKU or bar code is found on the phone, among the
 * rows.
 */
export const nameIn = (search: string) => (/^\d+$/.test(search) ? '' : search);

const isListDetail = (name: ControllerName): name is 'customProductListDetail' =>
  name === 'customProductListDetail';

/** Every id that is sent stands in the key, so that no store ever shows another one's figures. */
export function cacheKey(name: ControllerName, ids: DataSetIds): string {
  const { path, word } = isListDetail(name)
    ? { path: 'detailList' as const, word: 'list' }
    : bindings[name];
  const ending = Object.entries(ids).map(([key, id]) => `${key}=${JSON.stringify(id) ?? '-'}`);
  return [Url({ envs: env, endpoint: Endpoints[path] }), word, ...ending].join(':');
}

/** What a data set asks the service, given the chosen filters. `filterKey` and `sortKey` tell when its rows are outdated. */
function createQuery(name: ControllerName, ids: DataSetIds, facts: QueryInput): SalesQuery {
  const { filters, filterType, countPagination, searchInput } = facts;
  // After midnight the same question has other figures for its answer.
  const day = clock.todayDateString();
  const given = { ...ids, envs: env, filters, filterType, countPagination };
  if (isListDetail(name)) {
    return {
      fetchRows: () => askListDetail(given as unknown as Parameters<typeof askListDetail>[0]),
      filterKey: { filterType, day },
      filtersKey: 'customList',
      isProduct: true,
    };
  }
  const { request } = bindings[name];
  const search = nameIn(searchInput);
  const all: SalesArguments = { ...given, isMonth: filters.all.isMonth, search };
  const { isSector, isProduct } = salesRequests[request];
  const { sort: sortKey, ...body } = bodyWithoutPages(request, all);
  return {
    fetchRows: () => ask(request, all),
    search: isProduct ? search : undefined,
    filterKey: { ...body, day },
    sortKey,
    filtersKey: filtersKeyOf(request, filters),
    isSector,
    isProduct,
  };
}

/**
 * The part of a request's body that tells whether other figures are wanted. The search and the number of products don't
 * belong to it. Screens call this while they are drawn, so it must not raise for a manager without stores. The request
 * itself does.
 */
function bodyWithoutPages(request: RequestName, given: SalesArguments): { sort?: unknown } {
  const { storesId = [], ...rest } = given;
  return buildBody(request, { ...rest, storesId, search: undefined, countPagination: undefined });
}

export const dataSets: DataSets<ControllerName> = {
  names: controllerNames,
  find: serve,
  cacheKey,
  createQuery,
  // `mutateAll`, which asks for all data sets anew, leaves these alone.
  excludedFromMutateAll: [
    'customProductListDetail',
    'sectionSalesByFlag',
    'sectionSalesByRegional',
    'sectionSalesByStore',
  ],
};
