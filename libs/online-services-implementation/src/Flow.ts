import {
  CentralList,
  createSalesModule,
  Detail,
  Filter,
  List,
  OnlineSalesSplash,
} from '@mobile/sales-module';
import { Dashboard } from './pages/dashboard/Dashboard';
import { ParticipationReports } from './pages/participation/ParticipationReports';
import { Products } from './pages/products/Products';
import { settings } from './settings';

export default createSalesModule(settings, {
  '': OnlineSalesSplash,
  '/filter/:ctx': Filter,
  '/list/:ctx/:by/:id': List,
  '/list/:ctx': List,
  '/dashboard/:ctx/:id': Dashboard,
  '/products/:by/:id': Products,
  '/detail/:store/:measurement/:sku/:ean': Detail,
  '/central-list/:ctx': CentralList,
  '/participation/:ctx/:id': ParticipationReports,
}).Flow;
