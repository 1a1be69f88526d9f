import {
  type FilterType,
  formatterSales,
  type ICustomList,
  type ISalesResult,
  type ListCalls,
  type SalesEnv,
} from '@mobile/sales-module';
import { post } from './questions';
import type { Rows } from './read-rows';
import { callSales, Endpoints } from './service';

async function call<Data>(
  envs: SalesEnv,
  endpoint: string,
  body: object | undefined,
  none: Data,
): Promise<ISalesResult<Data>> {
  try {
    return { success: true, data: (await callSales({ envs, endpoint }, body)).data };
  } catch {
    return { success: false, data: none };
  }
}

export const fetchCustomProductList: ListCalls['fetchCustomProductList'] = async ({ envs }) => {
  const { success, data } = await call<ICustomList[]>(envs, Endpoints.fetchList, undefined, []);
  const lists = Array.isArray(data) ? data.filter((list) => list?.hash) : [];
  return { success, data: lists.map(readList) };
};

const readList = ({ description, material_list, ...list }: ICustomList): ICustomList => ({
  ...list,
  description: String(description ?? ''),
  material_list: Array.isArray(material_list) ? material_list : [],
});

export const createList: ListCalls['createList'] = ({ envs, ...list }) =>
  call<unknown>(envs, Endpoints.createList, list, {});

export const editList: ListCalls['editList'] = ({ envs, ...list }) =>
  call<unknown>(envs, Endpoints.editList, list, {});

/** The service deletes by GET. */
export const deleteList: ListCalls['deleteList'] = ({ envs, hashList }) =>
  call<unknown>(envs, `${Endpoints.deleteList}/${encodeURIComponent(hashList)}`, undefined, {});

export const addProduct: ListCalls['addProduct'] = ({ envs, listHashes, listMaterial }) =>
  call<unknown>(
    envs,
    Endpoints.addProduct,
    { list_hashes: listHashes, material_list: listMaterial },
    [],
  );

export const removeProduct: ListCalls['removeProduct'] = ({ envs, listHashes, listMaterial }) =>
  call<unknown>(
    envs,
    Endpoints.removeProduct,
    { list_hashes: listHashes, material_list: listMaterial },
    [],
  );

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

export async function fetchCustomDetailList(given: ListDetailArguments): Promise<ISalesResult> {
  const { filterSeeBy, filterOrderBy } = given;
  const { success, rows: sales } = await askListDetail(given);
  const data = formatterSales({ sales, filterSeeBy, filterOrderBy, isProduct: true });
  return { success, data };
}
