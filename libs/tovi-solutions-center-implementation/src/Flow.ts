import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/tickets-context';
import { ZDLConsult } from './pages/ZDLConsult';
import { ZDLConsultDetail } from './pages/ZDLConsultDetail';
import { ZDLConsultDetailActivities } from './pages/ZDLConsultDetailActivities';
import { ZDLConsultFilter } from './pages/ZDLConsultFilter';

/** The user's tickets at the support desk, whose ticket system is called "ZDL". */
export default createFlow({
  path: '/solutions-center',
  Provider,
  routes: {
    '': ZDLConsult,
    '/filter': ZDLConsultFilter,
    '/detail': ZDLConsultDetail,
    '/detail/activities': ZDLConsultDetailActivities,
  },
});
