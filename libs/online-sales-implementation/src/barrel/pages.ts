/** `Pages` in `barrel.ts`: the module's screens by themselves. */

export { CentralList, Detail, Filter, List, OnlineSalesSplash } from '@mobile/sales-module';
export { Dashboard } from '../pages/dashboard/Dashboard';
export { ParticipationReports } from '../pages/participation/ParticipationReports';
export { Products } from '../pages/products/Products';
