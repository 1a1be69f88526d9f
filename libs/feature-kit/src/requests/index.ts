// The lists of what a store's users have asked others to do.

export type * from './arrange-requests';
export * from './as-listed';
export * from './found-requests';
export { RequestListPage } from './RequestListPage';
export { requestTime } from './request-time';
export { shortName } from './short-name';
export * from './use-requests';
