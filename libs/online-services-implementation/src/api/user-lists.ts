import { createListCalls, type FilterType, type SalesEnv } from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

export const listCalls = createListCalls(callSales);
export const { createList, editList, deleteList, addProduct, removeProduct } = listCalls;

export const fetchCustomProductList = (envs: SalesEnv) =>
  listCalls.fetchCustomProductList({ envs });

interface ListDetail {
  envs: SalesEnv;
  hash: string;
  /** "flagId", "regionId" or "storeId". */
  queryParam: string;
  queryValue: number;
  filterType: FilterType;
  countPagination: number;
}

/** Tells by `success` whether the service answers, and never gives rows: apps that build on this module expect that. */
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
