import { SectionsPage } from '../../components/SectionsPage';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** The sections with counts that wait for the manager. */
export const ApprovalAEListSections = () => (
  <SectionsPage
    subtitle="Central de Aprovações"
    tasks={useTaskAE().filteredTasks}
    toFilter={{ path: '/task/ae/filter', event: 'APPROVAL_AE_SECTION_FILTER' }}
    toProducts={{ path: '/task/ae/approval/list/products', event: 'APPROVAL_AE_PROD_LIST' }}
    nothing="Não há aprovações pendentes"
  />
);
