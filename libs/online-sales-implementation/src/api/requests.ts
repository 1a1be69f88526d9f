import {
  filtersContextOf,
  formatterSales,
  type ISalesResult,
  type RequestName,
  type SalesArguments,
  salesRequests,
} from '@mobile/sales-module';
import { fetchSalesRows } from './fetch-rows';

type Request = (args: SalesArguments) => Promise<ISalesResult>;

const createRequest =
  (name: RequestName): Request =>
  async (args) => {
    const { success, rows: sales } = await fetchSalesRows(name, args);
    const { seeBy: filterSeeBy, orderBy: filterOrderBy } =
      args.filters[filtersContextOf(name, args.filters)];
    const { isSector, isProduct } = salesRequests[name];
    const data = formatterSales({ sales, filterSeeBy, filterOrderBy, isSector, isProduct });
    return { success, data };
  };

/**
 * Each request to the service, with its rows in the chosen measure and order, for other apps (see `barrel.ts`). The
 * module's own screens use the data sets.
 *
 * `By` says which rows are wanted: `fetchStoreSalesByRegional` gives the stores of a region, and `…ByStores` those with
 * the given ids.
 */
export const requests = Object.fromEntries(
  (Object.keys(salesRequests) as RequestName[]).map((name) => [name, createRequest(name)]),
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
