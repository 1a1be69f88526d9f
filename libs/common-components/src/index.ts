export { formatDate, type IHttpResult } from '@mobile/platform';
export {
  default as ActiveDirectoryClient,
  type IDirectoryAnswer,
} from './clients/active-directory-client';
export { default as AuditsSettingsClient } from './clients/audits-settings-client';
export {
  default as AuthClient,
  type IPermissionAnswer,
  type IUserDetail,
} from './clients/auth-client';
export { default as GoogleAnalytics } from './clients/google-analytics';
export { default as GoogleCrashlytics } from './clients/google-crashlytics';
export { default as HttpClient, type IHttpOptions } from './clients/http-client';
export type { IPermission } from './clients/offline-permissions';
export { PERMISSIONS, type PermissionName } from './clients/permissions';
export { default as SecurityClient, type ISecurityStore } from './clients/security-client';
export {
  default as SettingsClient,
  type IApprovalStats,
  type ILastGoodsMovement,
  type IStoredUser,
} from './clients/settings-client';
export { default as StoreClient } from './clients/store-client';
export { default as TaskSettingsClient } from './clients/task-settings-client';
export type { IDecodedToken, ITokenPayload } from './clients/token';
export { default as UserClient } from './clients/user-client';
export * from './models';
export * from './utils';
