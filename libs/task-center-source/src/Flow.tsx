import { createFlow } from '@mobile/feature-kit';
import { AuditCenter } from './pages/AuditCenter';
import { TaskCenter } from './pages/TaskCenter';

export default createFlow({
  path: '/menu/task/center',
  routes: { '/taskcenter': TaskCenter, '/auditcenter': AuditCenter },
});
