import {
  filtersKeyOf,
  formatterSales,
  type ISalesResult,
  type RequestName,
  type SalesArguments,
  salesRequests,
} from '@mobile/sales-module';
import { ask } from './ask';

type Request = (given: SalesArguments) => Promise<ISalesResult>;

const request =
  (name: RequestName): Request =>
  async (given) => {
    const { success, rows: sales } = await ask(name, given);
    const { seeBy: filterSeeBy, orderBy: filterOrderBy } =
      given.filters[filtersKeyOf(name, given.filters)];
    const { isSector, isProduct } = salesRequests[name];
    const data = formatterSales({ sales, filterSeeBy, filterOrderBy, isSector, isProduct });
    return { success, data };
  };

/**
 * Each question to the service as a call that gives rows in the chosen measure and order. They are for apps that build
 * on this module (see `barrel.ts`): its own screens get their rows from the data sets.
 */
export const requests = Object.fromEntries(
  (Object.keys(salesRequests) as RequestName[]).map((name) => [name, request(name)]),
) as Record<RequestName, Request>;

export const {
  fetchSalesAllFlags,
  fetchSalesByFlag,
  fetchFlagSalesBySector,
  fetchRegionalSalesByFlag,
  fetchRegionalSalesByRegionals,
  fetchRegionalSalesBySector,
  fetchStoreSalesByFlag,
  fetchStoreSalesByRegional,
  fetchStoreSalesByStores,
  fetchStoreSalesBySector,
  fetchSectorsByFlag,
  fetchSectorsByRegional,
  fetchSectorSalesByStore,
  fetchSectionsByFlag,
  fetchSectionsByRegional,
  fetchSectionsByStore,
  fetchProductsByFlagAndSector,
  fetchProductsByRegionalAndSector,
  fetchProductsByStoreAndSector,
} = requests;
