import { createUserListCalls, type FilterType, type SalesEnv } from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

export const userListCalls = createUserListCalls(callSales);
/** One by one for other apps (see `barrel.ts`). */
export const { createList, editList, deleteList, addProduct, removeProduct } = userListCalls;

/** The user's lists, for other apps. */
export const fetchCustomProductList = (envs: SalesEnv) =>
  userListCalls.fetchCustomProductList({ envs });

interface ListDetail {
  envs: SalesEnv;
  /** The list's id. */
  hash: string;
  /** "flagId", "regionId" or "storeId". */
  queryParam: string;
  queryValue: number;
  filterType: FilterType;
  countPagination: number;
}

/** Only tells by `success` whether the service answers, as other apps expect. */
export async function fetchCustomDetailList(args: ListDetail) {
  const { envs, hash, queryParam, queryValue, filterType, countPagination: limit } = args;
  const body = { hash, [queryParam]: queryValue, filterType, paginate: { skip: 0, limit } };
  try {
    await callSales({ envs, endpoint: Endpoints.detailList }, body);
    return { success: true, data: [] };
  } catch {
    return { success: false, data: [] };
  }
}
