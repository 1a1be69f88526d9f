import { createFlow } from '@mobile/feature-kit';
import { EEProvider } from './contexts/EEProvider';
import { TaskEECount } from './pages/TaskEECount';
import { TaskEEFilter } from './pages/TaskEEFilter';
import { TaskEEListProducts } from './pages/TaskEEListProducts';
import { TaskEEListSections } from './pages/TaskEEListSections';

/** Tasks for new price labels (`ee`): the user chooses some, and has them printed. */
export default createFlow({
  path: '/task/ee',
  Provider: EEProvider,
  routes: {
    '/list/sections': TaskEEListSections,
    '/list/products': TaskEEListProducts,
    '/filter': TaskEEFilter,
    '/count': TaskEECount, // how many labels of each product
  },
});
