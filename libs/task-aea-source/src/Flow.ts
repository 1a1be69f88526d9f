import { createFlow } from '@mobile/feature-kit';
import { AEAProvider } from './contexts/AEAProvider';
import { TaskAEADetail } from './pages/TaskAEADetail';
import { TaskAEAFilter } from './pages/TaskAEAFilter';
import { TaskAEAHome } from './pages/TaskAEAHome';
import { TaskAEAListProducts } from './pages/TaskAEAListProducts';
import { TaskAEAListSection } from './pages/TaskAEAListSection';
import { ToolAEAHome } from './tool/ToolAEAHome';

/**
 * Adjustments of wholesale stock (kind "aea"): the recorded stock of a product is wrong. The store's stock manager
 * counts the product, the store manager approves the count, and the administration's stock manager ("ADM") sends it to
 * the ERP or asks for another count.
 *
 * The same pages serve three areas of the app: the tasks ("/task/aea"), the approvals ("/approval") and the tool
 * ("/tool"), where the stock manager sees their own counts and has negative stock counted.
 */
export default createFlow({
  path: '/task/aea',
  Provider: AEAProvider,
  routes: {
    '': TaskAEAHome,
    '/list/sections': TaskAEAListSection,
    '/list/products': TaskAEAListProducts,
    '/filter': TaskAEAFilter,
    '/detail': TaskAEADetail,
    '/tool': ToolAEAHome,
    '/tool/detail': TaskAEADetail,
    '/approval': TaskAEAHome,
    '/approval/list/sections': TaskAEAListSection,
    '/approval/list/products': TaskAEAListProducts,
    '/approval/detail': TaskAEADetail,
    '/approval/filter': TaskAEAFilter,
  },
});
