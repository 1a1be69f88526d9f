import {
  createUserListCalls,
  type FilterType,
  formatterSales,
  type ISalesResult,
  type Rows,
  type SalesEnv,
} from '@mobile/sales-module';
import { postForRows } from './fetch-rows';
import { callSales } from './service';

export const userListCalls = createUserListCalls(callSales);
/** One by one for other apps (see `barrel.ts`). `fetchCustomProductList` gives the user's lists. */
export const {
  fetchCustomProductList,
  createList,
  editList,
  deleteList,
  addProduct,
  removeProduct,
} = userListCalls;

export interface ListDetailArguments {
  envs: SalesEnv;
  /** The list's id. */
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
export const fetchListDetailRows = (
  args: Omit<ListDetailArguments, 'filterSeeBy' | 'filterOrderBy'>,
): Promise<Rows> =>
  postForRows('detailList', args.envs, {
    hash: args.hash,
    [args.queryParam]: args.queryValue,
    filterType: args.filterType,
    paginate: { skip: 0, limit: args.countPagination },
  });

/** What `fetchListDetailRows` gives, with the rows in the chosen measure and order. */
export async function fetchCustomDetailList(args: ListDetailArguments): Promise<ISalesResult> {
  const { filterSeeBy, filterOrderBy } = args;
  const { success, rows: sales } = await fetchListDetailRows(args);
  const data = formatterSales({ sales, filterSeeBy, filterOrderBy, isProduct: true });
  return { success, data };
}
