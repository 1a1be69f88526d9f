import { clock } from '@mobile/platform';
import {
  buildBody,
  type DataSetIds,
  type DataSets,
  filtersContextOf,
  type QueryInput,
  type RequestName,
  type SalesArguments,
  type SalesQuery,
  salesRequests,
} from '@mobile/sales-module';
import { fetchSalesRows } from '../api/fetch-rows';
import { Endpoints, Url } from '../api/service';
import { fetchListDetailRows } from '../api/user-lists';
import { env } from '../env';
import { type DataSetName, dataSetNames, findDataSet } from './find-data-set';

/** How each data set is fetched and cached. `find-data-set.ts` finds the one that a screen needs. */

export type SalesDataSetName = Exclude<DataSetName, 'customProductListDetail'>;

/** The request for each data set, and a part of its cache key. */
export const dataSetRequests: Record<
  SalesDataSetName,
  { request: RequestName; keyPrefix: string }
> = {
  flagSalesByAllFlags: { request: 'fetchSalesAllFlags', keyPrefix: 'all' },
  flagSalesByFlag: { request: 'fetchSalesByFlag', keyPrefix: 'flags' },
  flagSalesBySector: { request: 'fetchFlagSalesBySector', keyPrefix: 'flagsBySector' },
  regionalSalesByFlag: { request: 'fetchRegionalSalesByFlag', keyPrefix: 'flag' },
  regionalSalesByRegionals: { request: 'fetchRegionalSalesByRegionals', keyPrefix: 'regionals' },
  regionalSalesBySector: { request: 'fetchRegionalSalesBySector', keyPrefix: 'regionalsBySector' },
  storeSalesByFlag: { request: 'fetchStoreSalesByFlag', keyPrefix: 'flag' },
  storeSalesByRegional: { request: 'fetchStoreSalesByRegional', keyPrefix: 'regional' },
  storeSalesByStores: { request: 'fetchStoreSalesByStores', keyPrefix: 'stores' },
  storeSalesBySector: { request: 'fetchStoreSalesBySector', keyPrefix: 'storesBySector' },
  sectorSalesByFlag: { request: 'fetchSectorsByFlag', keyPrefix: 'flag' },
  sectorSalesByRegional: { request: 'fetchSectorsByRegional', keyPrefix: 'regional' },
  sectorSalesByStore: { request: 'fetchSectorSalesByStore', keyPrefix: 'store' },
  sectionSalesByFlag: { request: 'fetchSectionsByFlag', keyPrefix: 'flag' },
  sectionSalesByRegional: { request: 'fetchSectionsByRegional', keyPrefix: 'regional' },
  sectionSalesByStore: { request: 'fetchSectionsByStore', keyPrefix: 'store' },
  productSalesByFlagAndSector: { request: 'fetchProductsByFlagAndSector', keyPrefix: 'flag' },
  productSalesByRegionalAndSector: {
    request: 'fetchProductsByRegionalAndSector',
    keyPrefix: 'regional',
  },
  productSalesByStoreAndSector: { request: 'fetchProductsByStoreAndSector', keyPrefix: 'store' },
};

/** The service searches names alone: a SKU or bar code is found on the phone, among the rows. */
export const nameSearchOf = (search: string) => (isCodeSearch(search) ? '' : search);

/** Whether the search is for a SKU or bar code, not for a name. */
export const isCodeSearch = (search: string) => /^\d+$/.test(search);

const isListDetail = (name: DataSetName): name is 'customProductListDetail' =>
  name === 'customProductListDetail';

/** Every id that is sent stands in the key, so that no store ever shows another one's figures. */
export function cacheKey(name: DataSetName, ids: DataSetIds): string {
  const { endpoint, keyPrefix } = isListDetail(name)
    ? ({ endpoint: 'detailList', keyPrefix: 'list' } as const)
    : { ...dataSetRequests[name], ...salesRequests[dataSetRequests[name].request] };
  const ending = Object.entries(ids).map(([key, id]) => `${key}=${JSON.stringify(id) ?? '-'}`);
  return [Url({ envs: env, endpoint: Endpoints[endpoint] }), keyPrefix, ...ending].join(':');
}

function createQuery(name: DataSetName, ids: DataSetIds, input: QueryInput): SalesQuery {
  const { filters, filterType, countPagination, searchInput } = input;
  // After midnight the same request brings other figures.
  const day = clock.todayDateString();
  const args = { ...ids, envs: env, filters, filterType, countPagination };
  if (isListDetail(name)) {
    return {
      fetchRows: () =>
        // `findDataSet` has put the list's `hash`, `queryParam` and `queryValue` among the ids.
        fetchListDetailRows(args as unknown as Parameters<typeof fetchListDetailRows>[0]),
      // No filters are sent.
      filterKey: { filterType, day },
      filtersContext: 'customList',
      isProduct: true,
    };
  }
  const { request } = dataSetRequests[name];
  const search = nameSearchOf(searchInput);
  const requestArguments: SalesArguments = { ...args, isMonth: filters.all.isMonth, search };
  const { isSector, isProduct } = salesRequests[request];
  // Apart, since another order keeps the old rows on the screen until new ones come.
  const { sort: sortKey, ...body } = comparableBody(request, requestArguments);
  return {
    fetchRows: () => fetchSalesRows(request, requestArguments),
    search: isProduct ? search : undefined,
    filterKey: { ...body, day },
    sortKey,
    filtersContext: filtersContextOf(request, filters),
    isSector,
    isProduct,
  };
}

/**
 * The part of a request's body that tells whether other figures are wanted. The search and the number of products don't
 * belong to it. Screens call this while they render, so it must not raise for a manager without stores. The request
 * itself does.
 */
function comparableBody(request: RequestName, args: SalesArguments): { sort?: unknown } {
  const { storesId = [], ...rest } = args;
  return buildBody(request, { ...rest, storesId, search: undefined, countPagination: undefined });
}

export const dataSets: DataSets<DataSetName> = {
  names: dataSetNames,
  find: findDataSet,
  cacheKey,
  createQuery,

  // Other apps expect these four to be left out, and no others.
  excludedFromMutateAll: [
    'customProductListDetail',
    'sectionSalesByFlag',
    'sectionSalesByRegional',
    'sectionSalesByStore',
  ],
};
