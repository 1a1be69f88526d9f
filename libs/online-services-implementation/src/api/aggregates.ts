import {
  buildBody,
  type ISalesResult,
  type RequestName,
  type SalesArguments,
  salesRequests,
} from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

/**
 * The requests of the online sales (banners, regions, sectors…), as this module offers them, too. Its own screens show
 * services, and need none of these: they are for apps that build on it (see `barrel.ts`).
 *
 * Those apps know two kinds of them. Some give the rows as the service sent them (`rowsAsSent`). The others only tell
 * by `success` whether the service answers, and never give rows (`withoutRows`).
 */

type Asked = Omit<SalesArguments, 'search' | 'sectionId'>;
type Rows = ISalesResult<unknown[]>;

/** Anything but a list is a failure. No answer at all is a list without rows. */
const rowsAsSent = (data: unknown): Rows =>
  data && !Array.isArray(data)
    ? { success: false, data: [] }
    : { success: true, data: (data || []) as unknown[] };

const withoutRows = (): Rows => ({ success: true, data: [] });

/** Makes a request that `read`s its answer. A failed call gives `success: false`, and doesn't raise. */
const request =
  (name: RequestName, read: (data: unknown) => Rows) =>
  async (given: Asked): Promise<Rows> => {
    try {
      const { sort: _, ...body } = buildBody(name, given) as { sort?: unknown };
      const endpoint = Endpoints[salesRequests[name].endpoint as keyof typeof Endpoints];
      return read((await callSales({ envs: given.envs, endpoint }, body)).data);
    } catch {
      return { success: false, data: [] };
    }
  };

export const fetchSalesAllFlags = request('fetchSalesAllFlags', withoutRows);
export const fetchSalesByFlag = request('fetchSalesByFlag', withoutRows);
export const fetchFlagSalesBySector = request('fetchFlagSalesBySector', withoutRows);
export const fetchRegionalSalesByFlag = request('fetchRegionalSalesByFlag', withoutRows);
export const fetchRegionalSalesByRegionals = request('fetchRegionalSalesByRegionals', withoutRows);
export const fetchRegionalSalesBySector = request('fetchRegionalSalesBySector', withoutRows);
export const fetchProductsByFlagAndSector = request('fetchProductsByFlagAndSector', withoutRows);
export const fetchProductsByRegionalAndSector = request(
  'fetchProductsByRegionalAndSector',
  withoutRows,
);

export const fetchSectionsByFlag = request('fetchSectionsByFlag', rowsAsSent);
export const fetchSectorsByFlag = request('fetchSectorsByFlag', rowsAsSent);
export const fetchSectorsByRegional = request('fetchSectorsByRegional', rowsAsSent);
export const fetchSectorSalesByStore = request('fetchSectorSalesByStore', rowsAsSent);
export const fetchStoreSalesByRegional = request('fetchStoreSalesByRegional', rowsAsSent);
export const fetchStoreSalesBySector = request('fetchStoreSalesBySector', rowsAsSent);
