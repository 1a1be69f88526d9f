import type { ICustomList, ISalesResult } from '../records';
import type { SalesEnv, UserListCalls } from '../settings';

/** Where the user's lists live at their service. */
export const userListEndpoints = {
  createList: 'br/user-list/create',
  editList: 'br/user-list/edit',
  fetchList: 'br/user-list/list',
  detailList: 'br/user-list/listDetail',
  addProduct: 'br/user-list/addMaterial',
  deleteList: 'br/user-list/remove',
  removeProduct: 'br/user-list/removeMaterial',
} as const;

/** Sends a request: a POST with a body, a GET without one. Raises for anything but a 2xx answer. */
type Call = (
  address: { envs: SalesEnv; endpoint: string; timeoutSeconds: number },
  body?: object,
) => Promise<{ data?: unknown }>;

const TIMEOUT_SECONDS = 60;

/** The calls about the user's product lists. After a failure they give `success: false`, and `emptyData` as their data. */
export function createUserListCalls(callSales: Call): UserListCalls {
  async function call(
    envs: SalesEnv,
    endpoint: string,
    body: object | undefined,
    emptyData: unknown,
  ): Promise<ISalesResult<unknown>> {
    try {
      return {
        success: true,
        data: (await callSales({ envs, endpoint, timeoutSeconds: TIMEOUT_SECONDS }, body)).data,
      };
    } catch {
      return { success: false, data: emptyData };
    }
  }

  const material = (listHashes: string[], listMaterial: object[]) => ({
    list_hashes: listHashes,
    material_list: listMaterial,
  });

  return {
    async fetchCustomProductList({ envs }) {
      const { success, data } = await call(envs, userListEndpoints.fetchList, undefined, []);
      // A record or a text is no answer of this service: it may be a web server's index page.
      if (data && !Array.isArray(data)) return { success: false, data: [] };
      const lists = (data || []) as ICustomList[];
      return { success, data: lists.filter((list) => list?.hash).map(parseList) };
    },
    createList: ({ envs, ...list }) => call(envs, userListEndpoints.createList, list, {}),
    editList: ({ envs, ...list }) => call(envs, userListEndpoints.editList, list, {}),
    /** The service deletes by GET. */
    deleteList: ({ envs, hashList }) =>
      call(envs, `${userListEndpoints.deleteList}/${encodeURIComponent(hashList)}`, undefined, {}),
    addProduct: ({ envs, listHashes, listMaterial }) =>
      call(envs, userListEndpoints.addProduct, material(listHashes, listMaterial), []),
    removeProduct: ({ envs, listHashes, listMaterial }) =>
      call(envs, userListEndpoints.removeProduct, material(listHashes, listMaterial), []),
  };
}

const parseList = ({ description, material_list, ...list }: ICustomList): ICustomList => ({
  ...list,
  description: String(description ?? ''),
  material_list: Array.isArray(material_list) ? material_list : [],
});
