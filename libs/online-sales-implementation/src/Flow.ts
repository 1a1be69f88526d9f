import { createSalesFlow } from '@mobile/sales-module';
import { Dashboard } from './pages/dashboard/Dashboard';
import { ParticipationReports } from './pages/participation/ParticipationReports';
import { Products } from './pages/products/Products';
import { settings } from './settings';

export default createSalesFlow(settings, { Dashboard, Products, ParticipationReports });
