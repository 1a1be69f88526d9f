/** `Interfaces` in `barrel.ts`: the module's records, for apps that build on it. */

export {
  FilterParam,
  type IOnlineSalesEntry,
  type ISalesAggregate,
  type ISalesController,
  type ISalesFilters,
  type ISalesRecord,
  UserPerm,
} from '@mobile/sales-module';
