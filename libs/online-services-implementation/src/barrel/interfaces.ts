export { FilterParam, UserPerm } from '@mobile/sales-module';
