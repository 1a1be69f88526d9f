/** `Interfaces` in `barrel.ts`: the codes of measures and of users' scopes. Other apps know them by these names. */

export { FilterParam, UserPerm } from '@mobile/sales-module';
