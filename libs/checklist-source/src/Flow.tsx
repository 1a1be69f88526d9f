import { createFlow } from '@mobile/feature-kit';
import { ActivityPage } from './pages/executer/ActivityPage';
import { CentralMenuPage } from './pages/executer/CentralMenuPage';
import { DailyPage } from './pages/executer/DailyPage';
import { RegionalFilterPage } from './pages/filter/RegionalFilterPage';
import { DetailsPage } from './pages/manager/DetailsPage';
import { ManagerPage } from './pages/manager/ManagerPage';
import { RevisionPage } from './pages/manager/RevisionPage';
import { RegionalPage } from './pages/regional/RegionalPage';
import { BASE_PATH } from './routes';

export default createFlow({
  path: BASE_PATH,
  routes: {
    '': CentralMenuPage,
    '/daily/:id': DailyPage,
    '/daily/:id/activity/:activityId': ActivityPage,
    // `role` is the reviewer's, `type` "OPEN" or "CLOSE".
    '/:role/:store/:date': ManagerPage,
    '/:role/:store/:date/revision/:type': RevisionPage,
    '/:role/:store/:date/revision/:type/detail/:activityId': DetailsPage,
    '/regional': RegionalPage,
    '/regional/filter': RegionalFilterPage,
  },
});
