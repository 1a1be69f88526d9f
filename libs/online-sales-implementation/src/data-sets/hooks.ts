import { type SalesArguments, useSalesQuery } from '@mobile/sales-module';
import { requests } from '../api/requests';
import { fetchCustomDetailList, type ListDetailArguments } from '../api/user-lists';
import { cacheKey, dataSetRequests, type SalesDataSetName } from './data-sets';

/** What decides the figures beside the ids. Other apps call `mutate` after a change of these. */
const NOT_IN_CACHE_KEY = ['envs', 'filters', 'filterType', 'isMonth', 'search', 'countPagination'];

/** Makes a hook that loads one data set by itself, for other apps (see `barrel.ts`). */
const createHook =
  (name: SalesDataSetName) =>
  ({ trigger = false, ...args }: SalesArguments & { trigger?: boolean }) => {
    const ids = Object.fromEntries(
      Object.entries(args).filter(([key]) => !NOT_IN_CACHE_KEY.includes(key)),
    );
    return useSalesQuery({
      cacheKey: cacheKey(name, ids),
      isEnabled: trigger,
      fetcher: () => requests[dataSetRequests[name].request](args),
    });
  };

export const useFlagSalesAllFlags = createHook('flagSalesByAllFlags');
export const useFlagSalesByFlag = createHook('flagSalesByFlag');
export const useFlagSalesBySector = createHook('flagSalesBySector');
export const useRegionalSalesByFlag = createHook('regionalSalesByFlag');
export const useRegionalSalesByRegionals = createHook('regionalSalesByRegionals');
export const useRegionalSalesBySector = createHook('regionalSalesBySector');
export const useStoreSalesByFlag = createHook('storeSalesByFlag');
export const useStoreSalesByRegional = createHook('storeSalesByRegional');
export const useStoreSalesByStores = createHook('storeSalesByStores');
export const useStoreSalesBySector = createHook('storeSalesBySector');
export const useSectorSalesByFlag = createHook('sectorSalesByFlag');
export const useSectorSalesByRegional = createHook('sectorSalesByRegional');
export const useSectorSalesByStore = createHook('sectorSalesByStore');
export const useSectionSalesByFlag = createHook('sectionSalesByFlag');
export const useSectionSalesByRegional = createHook('sectionSalesByRegional');
export const useSectionSalesByStore = createHook('sectionSalesByStore');
export const useProductSalesByFlagAndSector = createHook('productSalesByFlagAndSector');
export const useProductSalesByRegionalAndSector = createHook('productSalesByRegionalAndSector');
export const useProductSalesByStoreAndSector = createHook('productSalesByStoreAndSector');

/** The products of one of the user's lists, with their sales in one banner, region or store. */
export function useCustomProductListDetail(args: ListDetailArguments) {
  const { hash, queryParam, queryValue } = args;
  return useSalesQuery({
    cacheKey: cacheKey('customProductListDetail', { hash, queryParam, queryValue }),
    isEnabled: Boolean(hash && queryValue),
    fetcher: () => fetchCustomDetailList(args),
  });
}
