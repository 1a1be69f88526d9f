/** `Interfaces` in `barrel.ts`: the module's records, for apps that build on it. */

export { FilterParam, UserPerm } from '@mobile/sales-module';
