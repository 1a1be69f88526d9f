import {
  bodyOf,
  type ISalesResult,
  questions,
  type RequestName,
  type SalesArguments,
} from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

type Asked = Omit<SalesArguments, 'search' | 'sectionId'>;
type Rows = ISalesResult<unknown[]>;

/** The answer's rows as they came. Whoever answers with anything but a list has none. */
const listIn = (data: unknown): Rows =>
  data && !Array.isArray(data)
    ? { success: false, data: [] }
    : { success: true, data: (data || []) as unknown[] };

const dropped = (): Rows => ({ success: true, data: [] });

/** What the online sales are asked, put by this module. None of these raises. */
const request =
  (name: RequestName, read: (data: unknown) => Rows) =>
  async (given: Asked): Promise<Rows> => {
    try {
      const { sort: _, ...body } = bodyOf(name, given) as { sort?: unknown };
      const endpoint = Endpoints[questions[name].endpoint as keyof typeof Endpoints];
      return read((await callSales({ envs: given.envs, endpoint }, body)).data);
    } catch {
      return { success: false, data: [] };
    }
  };

export const fetchSalesAllFlags = request('fetchSalesAllFlags', dropped);
export const fetchSalesByFlag = request('fetchSalesByFlag', dropped);
export const fetchFlagSalesBySector = request('fetchFlagSalesBySector', dropped);
export const fetchRegionalSalesByFlag = request('fetchRegionalSalesByFlag', dropped);
export const fetchRegionalSalesByRegionals = request('fetchRegionalSalesByRegionals', dropped);
export const fetchRegionalSalesBySector = request('fetchRegionalSalesBySector', dropped);
export const fetchProductsByFlagAndSector = request('fetchProductsByFlagAndSector', dropped);
export const fetchProductsByRegionalAndSector = request(
  'fetchProductsByRegionalAndSector',
  dropped,
);

export const fetchSectionsByFlag = request('fetchSectionsByFlag', listIn);
export const fetchSectorsByFlag = request('fetchSectorsByFlag', listIn);
export const fetchSectorsByRegional = request('fetchSectorsByRegional', listIn);
export const fetchSectorSalesByStore = request('fetchSectorSalesByStore', listIn);
export const fetchStoreSalesByRegional = request('fetchStoreSalesByRegional', listIn);
export const fetchStoreSalesBySector = request('fetchStoreSalesBySector', listIn);
