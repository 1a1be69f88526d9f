import type { ICustomList, ISalesResult } from '../records';
import type { SalesEnv, UserListCalls } from '../settings';

export const userListEndpoints = {
  createList: 'br/user-list/create',
  editList: 'br/user-list/edit',
  fetchList: 'br/user-list/list',
  detailList: 'br/user-list/listDetail',
  addProduct: 'br/user-list/addMaterial',
  deleteList: 'br/user-list/remove',
  removeProduct: 'br/user-list/removeMaterial',
} as const;

/** A POST with a body, a GET without one. Raises for anything but a 2xx answer. */
type Call = (
  address: { envs: SalesEnv; endpoint: string; timeoutSeconds: number },
  body?: object,
) => Promise<{ data?: unknown }>;

const TIMEOUT_SECONDS = 60;

interface ListRequest {
  envs: SalesEnv;
  endpoint: string;
  body?: object;
  /** Which empty value a failed call gives: other apps know each call by its own. */
  dataAfterFailure: unknown;
}

/** A failed call gives `success: false`, and doesn't raise. */
export function createUserListCalls(callSales: Call): UserListCalls {
  async function call(request: ListRequest): Promise<ISalesResult<unknown>> {
    const { envs, endpoint, body, dataAfterFailure } = request;
    try {
      const { data } = await callSales({ envs, endpoint, timeoutSeconds: TIMEOUT_SECONDS }, body);
      return { success: true, data };
    } catch {
      return { success: false, data: dataAfterFailure };
    }
  }

  const changeProducts =
    (endpoint: string): UserListCalls['addProduct'] =>
    ({ envs, listHashes, listMaterial }) =>
      call({
        envs,
        endpoint,
        body: { list_hashes: listHashes, material_list: listMaterial },
        dataAfterFailure: [],
      });

  return {
    async fetchCustomProductList({ envs }) {
      const { success, data } = await call({
        envs,
        endpoint: userListEndpoints.fetchList,
        dataAfterFailure: [],
      });
      // Anything else may be a web server's index page.
      if (data && !Array.isArray(data)) return { success: false, data: [] };
      const lists = (data || []) as ICustomList[];
      return { success, data: lists.filter((list) => list?.hash).map(parseList) };
    },
    createList: ({ envs, ...body }) =>
      call({ envs, endpoint: userListEndpoints.createList, body, dataAfterFailure: {} }),
    editList: ({ envs, ...body }) =>
      call({ envs, endpoint: userListEndpoints.editList, body, dataAfterFailure: {} }),
    /** The service deletes by GET. */
    deleteList: ({ envs, hashList }) =>
      call({
        envs,
        endpoint: `${userListEndpoints.deleteList}/${encodeURIComponent(hashList)}`,
        dataAfterFailure: {},
      }),
    addProduct: changeProducts(userListEndpoints.addProduct),
    removeProduct: changeProducts(userListEndpoints.removeProduct),
  };
}

const parseList = ({ description, material_list, ...list }: ICustomList): ICustomList => ({
  ...list,
  description: String(description ?? ''),
  material_list: Array.isArray(material_list) ? material_list : [],
});
