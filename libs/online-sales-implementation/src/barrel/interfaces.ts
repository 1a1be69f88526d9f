/** `Interfaces` in `barrel.ts`: the module's records. */

export {
  FilterParam,
  type IOnlineSalesEntry,
  type ISalesAggregate,
  type ISalesController,
  type ISalesFilters,
  type ISalesRecord,
  UserPerm,
} from '@mobile/sales-module';
