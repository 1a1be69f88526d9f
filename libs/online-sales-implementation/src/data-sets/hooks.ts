import { type SalesArguments, useSalesQuery } from '@mobile/sales-module';
import { requests } from '../api/requests';
import { fetchCustomDetailList, type ListDetailArguments } from '../api/user-lists';
import { type AggregateName, bindings, cacheKey } from './data-sets';

/** What every request is given, beside the ids that make its key. */
const SHARED = ['envs', 'filters', 'filterType', 'isMonth', 'search', 'countPagination'];

/**
 * Makes a hook that loads one data set by itself. These hooks are for apps that build on this module (see `barrel.ts`).
 */
const hookOf =
  (name: AggregateName) =>
  ({ trigger = false, ...given }: SalesArguments & { trigger?: boolean }) => {
    const ids = Object.fromEntries(Object.entries(given).filter(([key]) => !SHARED.includes(key)));
    return useSalesQuery(cacheKey(name, ids), trigger, () =>
      requests[bindings[name].request](given),
    );
  };

export const useFlagSalesAllFlags = hookOf('flagSalesByAllFlags');
export const useFlagSalesByFlag = hookOf('flagSalesByFlag');
export const useFlagSalesBySector = hookOf('flagSalesBySector');
export const useRegionalSalesByFlag = hookOf('regionalSalesByFlag');
export const useRegionalSalesByRegionals = hookOf('regionalSalesByRegionals');
export const useRegionalSalesBySector = hookOf('regionalSalesBySector');
export const useStoreSalesByFlag = hookOf('storeSalesByFlag');
export const useStoreSalesByRegional = hookOf('storeSalesByRegional');
export const useStoreSalesByStores = hookOf('storeSalesByStores');
export const useStoreSalesBySector = hookOf('storeSalesBySector');
export const useSectorSalesByFlag = hookOf('sectorSalesByFlag');
export const useSectorSalesByRegional = hookOf('sectorSalesByRegional');
export const useSectorSalesByStore = hookOf('sectorSalesByStore');
export const useSectionSalesByFlag = hookOf('sectionSalesByFlag');
export const useSectionSalesByRegional = hookOf('sectionSalesByRegional');
export const useSectionSalesByStore = hookOf('sectionSalesByStore');
export const useProductSalesByFlagAndSector = hookOf('productSalesByFlagAndSector');
export const useProductSalesByRegionalAndSector = hookOf('productSalesByRegionalAndSector');
export const useProductSalesByStoreAndSector = hookOf('productSalesByStoreAndSector');

export function useCustomProductListDetail(given: ListDetailArguments) {
  const { hash, queryParam, queryValue } = given;
  const key = cacheKey('customProductListDetail', { hash, queryParam, queryValue });
  return useSalesQuery(key, Boolean(hash && queryValue), () => fetchCustomDetailList(given));
}
