/** `Api` in `barrel.ts`: the calls to the module's services. */

export { queryOptions as SWRConfigs } from '@mobile/sales-module';
export { fetchMaterialConsult } from '../api/material-consult';
export * from '../api/sales-requests';
export { Endpoints, Url } from '../api/service';
export {
  fetchProductsByStoreAndSector,
  fetchStoreSalesByFlag,
  fetchStoreSalesByStores,
} from '../api/services-sold';
export {
  addProduct,
  createList,
  deleteList,
  editList,
  fetchCustomDetailList,
  fetchCustomProductList,
  removeProduct,
} from '../api/user-lists';
