import { createSalesFlow } from '@mobile/sales-module';
import { Dashboard } from './pages/dashboard/Dashboard';
import { ParticipationReports } from './pages/participation/ParticipationReports';
import { Products } from './pages/products/Products';
import { settings } from './settings';

/** Three pages of its own, and those that it shares with the online sales. */
export default createSalesFlow(settings, { Dashboard, Products, ParticipationReports });
