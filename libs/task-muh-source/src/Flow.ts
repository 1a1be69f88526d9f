import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/water-meter';
import { ApprovalPage } from './pages/ApprovalPage';
import { ReadingPage } from './pages/ReadingPage';
import { TaskMuhAVG } from './pages/TaskMuhAVG';

/** Readings of the water meter (`muh`): taking one, approving one, and what the store uses a day. */
export default createFlow({
  path: '/task/muh',
  Provider,
  routes: { '': ReadingPage, '/approval': ApprovalPage, '/avg': TaskMuhAVG },
});
