import { createFlow } from '@mobile/feature-kit';
import { AEAProvider } from './contexts/AEAProvider';
import { TaskAEADetail } from './pages/TaskAEADetail';
import { TaskAEAFilter } from './pages/TaskAEAFilter';
import { TaskAEAHome } from './pages/TaskAEAHome';
import { TaskAEAListProducts } from './pages/TaskAEAListProducts';
import { TaskAEAListSection } from './pages/TaskAEAListSection';
import { ToolAEAHome } from './tool/ToolAEAHome';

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
