import { NothingPending } from '@mobile/task-kind';
import { AEComponentListSections } from '../../components/AEComponentListSections';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** The sections with counts that wait for the manager: here, `useTaskAE` has no others. */
export const ApprovalAEListSections = () => (
  <AEComponentListSections
    subtitle="Central de Aprovações"
    tasks={useTaskAE().filteredTasks}
    path="/task/ae/approval"
    filterPath="/task/ae/filter" // it filters the list that has led there
    eventPrefix="APPROVAL_AE"
    emptyState={<NothingPending subtitle="Não há aprovações pendentes" />}
  />
);
