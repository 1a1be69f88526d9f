/**
 * What features share. Modules that are built elsewhere use this library, too: a member that nothing in this app calls is
 * there for them, under the name that they know.
 */
export { LineChart, type LineChartProps, type LineSeries } from '@mobile/charts';
export { formatDate, type IHttpResult } from '@mobile/platform';
export * from './assets';
export {
  default as ActiveDirectoryClient,
  type IDirectoryAnswer,
} from './clients/active-directory-client';
export { default as AuditPriceClient } from './clients/audit-price-client';
export { default as AuditsSettingsClient } from './clients/audits-settings-client';
export {
  default as AuthClient,
  type IPermissionAnswer,
  type IUserDetail,
} from './clients/auth-client';
export { default as BIClient } from './clients/bi-client';
export type {
  CreatableKind,
  ITaskCreator,
  ITaskCustomData,
  TaskProduct,
} from './clients/build-task';
export { default as DizezuvuProductClient } from './clients/dizezuvu-product-client';
export { default as DonnationsClient } from './clients/donnations-client';
export { default as EXClient } from './clients/exchange-currency-client';
export { default as FioriClient } from './clients/fiori-client';
export { default as FirebaseClient, type IPush } from './clients/firebase-client';
export { default as GoogleAnalytics } from './clients/google-analytics';
export { default as GoogleCrashlytics } from './clients/google-crashlytics';
export { default as HttpClient, type IHttpOptions } from './clients/http-client';
export { default as InjectorClient } from './clients/injector-client';
export {
  default as ManageDBClient,
  type ICompetitor,
  type INewCompetitor,
} from './clients/manage-db-client';
export { default as MaterialClient } from './clients/material-client';
export { default as MerchandiseReceiptClient } from './clients/merchandise-receipt-client';
export { default as MinimumStockClient, type IMinimumStock } from './clients/minimum-stock-client';
export { default as MonitoringClient, type ISkuCounter } from './clients/monitoring-client';
export type { IPermission } from './clients/offline-permissions';
export { default as OrderStoreClient } from './clients/order-store-client';
export { PERMISSIONS, type PermissionName, type PermissionText } from './clients/permissions';
export { default as PricefyClient } from './clients/pricefy-client';
export { default as ProtocolGenerationClient } from './clients/protocol-generation-client';
export { default as QidClient } from './clients/qid-client';
export type * from './clients/records';
export { default as SecurityClient, type ISecurityStore } from './clients/security-client';
export {
  default as SettingsClient,
  type IApprovalStats,
  type ILastGoodsMovement,
  type IStoredUser,
} from './clients/settings-client';
export { default as StorageClient, type IUpload } from './clients/storage-client';
export { default as StoreClient } from './clients/store-client';
export { default as TaskSettingsClient } from './clients/task-settings-client';
export {
  default as TasksClient,
  type IMobilePrint,
  type IMobilePrinters,
} from './clients/tasks-client';
export type { IDecodedToken, ITokenPayload } from './clients/token';
export { default as UserClient } from './clients/user-client';
export { default as UserDiscountClient } from './clients/user-discount-client';
export { default as ValidateNFeClient } from './clients/validate-nfe-client';
export { default as ValidityBrigadeClient } from './clients/validity-brigade-client';
export { default as VeqClient } from './clients/veq-client';
export * from './components';
export * from './models';
export * from './utils';
