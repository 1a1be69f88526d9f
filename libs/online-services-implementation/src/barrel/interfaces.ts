/** `Interfaces` in `barrel.ts`: the module's records. Other apps know them by these names. */

export { FilterParam, UserPerm } from '@mobile/sales-module';
