// The lists of what a store's users have asked others to do.

export type * from './arrange-requests';
export * from './find-opened-request';
export { formatRequestTime } from './format-request-time';
export * from './parse-requests';
export { RequestListPage } from './RequestListPage';
export { shortPersonName } from './short-person-name';
export * from './use-requests';
