export { queryOptions as SWRConfigs } from '@mobile/sales-module';
export { fetchMaterialConsult } from '../api/material-consult';
export * from '../api/requests';
export { Endpoints, Url } from '../api/service';
export * from '../api/user-lists';
