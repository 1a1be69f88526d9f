import { createSalesModule, List, OnlineSalesSplash } from '@mobile/sales-module';
import { Dashboard } from './pages/dashboard/Dashboard';
import { settings } from './settings';

export default createSalesModule(settings, {
  '': OnlineSalesSplash,
  '/list/:ctx/:by/:id': List,
  '/list/:ctx': List,
  '/dashboard/:ctx/:id': Dashboard,
}).Flow;
