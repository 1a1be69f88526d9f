// The lists of what a store's users have asked others to do.

export type * from './arrange-requests';
export * from './find-current-request';
export { formatRequestTime } from './format-request-time';
export * from './parse-requests';
export { RequestListPage } from './RequestListPage';
export { shortName } from './short-name';
export * from './use-requests';
