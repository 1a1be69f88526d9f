import { createFlow } from '@mobile/feature-kit';
import { AuditCenter } from './pages/AuditCenter';
import { TaskCenter } from './pages/TaskCenter';

/** The two centers, for tasks and for audits: a card for each kind leads to its lists. */
export default createFlow({
  path: '/menu/task/center',
  routes: { '/taskcenter': TaskCenter, '/auditcenter': AuditCenter },
});
