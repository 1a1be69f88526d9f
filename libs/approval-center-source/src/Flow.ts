import { createFlow } from '@mobile/feature-kit';
import { ApprovalCenter } from './pages/ApprovalCenter';

export default createFlow({ path: '/approval-center', routes: { '': ApprovalCenter } });
