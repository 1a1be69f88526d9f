import { AEComponentListSections } from '../../components/AEComponentListSections';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { PeriodPicker } from './PeriodPicker';
import { ReportButton } from './ReportButton';

/** The sections that had something to adjust on the chosen days. */
export function ManagementAEListSections() {
  const { filteredTasks } = useTaskAE();
  return (
    <AEComponentListSections
      subtitle="Gestão"
      tasks={filteredTasks}
      path="/task/ae/management"
      eventPrefix="TAREF_AE_MANAGEMENT"
      period={<PeriodPicker />}
      footer={<ReportButton />}
    />
  );
}
