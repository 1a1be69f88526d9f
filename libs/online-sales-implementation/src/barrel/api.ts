/** `Api` in `barrel.ts`: the calls to the module's services. */

export { queryOptions as SWRConfigs } from '@mobile/sales-module';
export { fetchMaterialConsult } from '../api/material-consult';
export * from '../api/requests';
export { Endpoints, Url } from '../api/service';
export * from '../api/user-lists';
