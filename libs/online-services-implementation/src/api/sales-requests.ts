import {
  buildBody,
  type ISalesResult,
  type RequestName,
  type SalesArguments,
  salesRequests,
} from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

/**
 * The requests of the online sales (banners, regions, sectors…), as other apps know them from this module (see
 * `barrel.ts`). These expect from some the rows as the service sent them (`rowsAsSent`), from others only `success`
 * (`withoutRows`).
 */

type RequestArguments = Omit<SalesArguments, 'search' | 'sectionId'>;
type Rows = ISalesResult<unknown[]>;

/** Anything but a list is a failure. No answer at all is a list without rows. */
const rowsAsSent = (data: unknown): Rows =>
  data && !Array.isArray(data)
    ? { success: false, data: [] }
    : { success: true, data: (data || []) as unknown[] };

const withoutRows = (): Rows => ({ success: true, data: [] });

/** A failed call gives `success: false`, and doesn't raise. */
const createRequest =
  (name: RequestName, read: (data: unknown) => Rows) =>
  async (args: RequestArguments): Promise<Rows> => {
    try {
      // Unlike the online sales, this module wants no sorting.
      const { sort: _, ...body } = buildBody(name, args) as { sort?: unknown };
      const endpoint = Endpoints[salesRequests[name].endpoint as keyof typeof Endpoints];
      return read((await callSales({ envs: args.envs, endpoint }, body)).data);
    } catch {
      return { success: false, data: [] };
    }
  };

export const fetchSalesAllFlags = createRequest('fetchSalesAllFlags', withoutRows);
export const fetchSalesByFlag = createRequest('fetchSalesByFlag', withoutRows);
export const fetchFlagSalesBySector = createRequest('fetchFlagSalesBySector', withoutRows);
export const fetchRegionalSalesByFlag = createRequest('fetchRegionalSalesByFlag', withoutRows);
export const fetchRegionalSalesByRegionals = createRequest(
  'fetchRegionalSalesByRegionals',
  withoutRows,
);
export const fetchRegionalSalesBySector = createRequest('fetchRegionalSalesBySector', withoutRows);
export const fetchProductsByFlagAndSector = createRequest(
  'fetchProductsByFlagAndSector',
  withoutRows,
);
export const fetchProductsByRegionalAndSector = createRequest(
  'fetchProductsByRegionalAndSector',
  withoutRows,
);

export const fetchSectionsByFlag = createRequest('fetchSectionsByFlag', rowsAsSent);
export const fetchSectorsByFlag = createRequest('fetchSectorsByFlag', rowsAsSent);
export const fetchSectorsByRegional = createRequest('fetchSectorsByRegional', rowsAsSent);
export const fetchSectorSalesByStore = createRequest('fetchSectorSalesByStore', rowsAsSent);
export const fetchStoreSalesByRegional = createRequest('fetchStoreSalesByRegional', rowsAsSent);
export const fetchStoreSalesBySector = createRequest('fetchStoreSalesBySector', rowsAsSent);
