import { createFlow } from '@mobile/feature-kit';
import { ResumeProvider } from './contexts/resume';
import { ResumeFilter } from './pages/ResumeFilter';
import { TaskResumeEcommerces } from './pages/TaskResumeEcommerces';
import { TaskResumeHome } from './pages/TaskResumeHome';
import { TaskResumeProductDetail } from './pages/TaskResumeProductDetail';
import { TaskResumeProductList } from './pages/TaskResumeProductList';
import { TaskResumeSections } from './pages/TaskResumeSections';

/** The summary of tasks, down to the single one. */
export default createFlow({
  path: '/menu/task/resume',
  Provider: ResumeProvider,
  routes: {
    '': TaskResumeHome,
    '/sections': TaskResumeSections,
    '/ecommerce': TaskResumeEcommerces,
    '/product-list': TaskResumeProductList,
    '/product-detail': TaskResumeProductDetail,
    '/filter': ResumeFilter,
  },
});
