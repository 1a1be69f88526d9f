/** `Interfaces` in `barrel.ts`: the module's records. Other apps know them by these names. */

export {
  FilterParam,
  type IOnlineSalesEntry,
  type ISalesAggregate,
  type ISalesController,
  type ISalesFilters,
  type ISalesRecord,
  UserPerm,
} from '@mobile/sales-module';
