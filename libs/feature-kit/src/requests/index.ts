export type * from './arrange-requests';
export * from './as-listed';
export * from './found-requests';
export { RequestListPage } from './RequestListPage';
export { requestTime } from './request-time';
export { shortName } from './short-name';
export * from './use-requests';
