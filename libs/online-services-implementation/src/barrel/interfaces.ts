/** `Interfaces` in `barrel.ts`: the codes of measures and of users' scopes. */

export { FilterParam, UserPerm } from '@mobile/sales-module';
