import {
  createListCalls,
  type FilterType,
  formatterSales,
  type ISalesResult,
  type Rows,
  type SalesEnv,
} from '@mobile/sales-module';
import { post } from './ask';
import { callSales } from './service';

export const listCalls = createListCalls(callSales);
export const {
  fetchCustomProductList,
  createList,
  editList,
  deleteList,
  addProduct,
  removeProduct,
} = listCalls;

export interface ListDetailArguments {
  envs: SalesEnv;
  hash: string;
  /** "flagId", "regionId" or "storeId". */
  queryParam: string;
  queryValue: number;
  filterType: FilterType;
  countPagination: number;
  filterSeeBy: number;
  filterOrderBy: number;
}

/** The sales of a list's products in one banner, region or store. */
export const askListDetail = (
  given: Omit<ListDetailArguments, 'filterSeeBy' | 'filterOrderBy'>,
): Promise<Rows> =>
  post('detailList', given.envs, {
    hash: given.hash,
    [given.queryParam]: given.queryValue,
    filterType: given.filterType,
    paginate: { skip: 0, limit: given.countPagination },
  });

/** What `askListDetail` gives, with the rows in the chosen measure and order. */
export async function fetchCustomDetailList(given: ListDetailArguments): Promise<ISalesResult> {
  const { filterSeeBy, filterOrderBy } = given;
  const { success, rows: sales } = await askListDetail(given);
  const data = formatterSales({ sales, filterSeeBy, filterOrderBy, isProduct: true });
  return { success, data };
}
