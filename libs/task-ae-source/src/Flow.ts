import { createFlow } from '@mobile/feature-kit';
import { StockAdjustProvider } from './contexts/StockAdjustProvider';
import { ApprovalAEDetail } from './pages/approval/ApprovalAEDetail';
import { ApprovalAEListProducts } from './pages/approval/ApprovalAEListProducts';
import { ApprovalAEListSections } from './pages/approval/ApprovalAEListSections';
import { ManagementAEDetail } from './pages/management/ManagementAEDetail';
import { ManagementAEListProducts } from './pages/management/ManagementAEListProducts';
import { ManagementAEListSections } from './pages/management/ManagementAEListSections';
import { TaskAEFilter } from './pages/TaskAEFilter';
import { TaskAEDetail } from './pages/task/TaskAEDetail';
import { TaskAEListProducts } from './pages/task/TaskAEListProducts';
import { TaskAEListSections } from './pages/task/TaskAEListSections';
import { StockAdjustToolCreationListProducts } from './pages/tool/batch/StockAdjustToolCreationListProducts';
import { StockAdjustToolCreation } from './pages/tool/StockAdjustToolCreation';
import { StockAdjustToolDetail } from './pages/tool/StockAdjustToolDetail';
import { StockAdjustToolHome } from './pages/tool/StockAdjustToolHome';
import { withOpenTask } from './pages/with-open-task';

/** Stock adjustments (`ae`): pages to count a product, to approve counts, to ask for them and to oversee them all. */
export default createFlow({
  path: '/task/ae',
  Provider: StockAdjustProvider,
  routes: {
    '/list/sections': TaskAEListSections,
    '/list/products': TaskAEListProducts,
    '/detail': withOpenTask(TaskAEDetail, '/task/ae/list/sections'),
    '/filter': TaskAEFilter,
    '/approval/list/sections': ApprovalAEListSections,
    '/approval/list/products': ApprovalAEListProducts,
    '/approval/detail': withOpenTask(ApprovalAEDetail, '/task/ae/approval/list/sections'),
    '/tool': StockAdjustToolHome,
    // The page of one alert about negative stock, and the list of products for new requests.
    '/tool/creation': withOpenTask(StockAdjustToolCreation, '/task/ae/tool'),
    '/tool/create': StockAdjustToolCreationListProducts,
    '/tool/detail': withOpenTask(StockAdjustToolDetail, '/task/ae/tool'),
    '/tool/filter': TaskAEFilter,
    '/management/list/sections': ManagementAEListSections,
    '/management/list/products': ManagementAEListProducts,
    '/management/filter': TaskAEFilter,
    '/management/detail': withOpenTask(ManagementAEDetail, '/task/ae/management/list/sections'),
  },
});
