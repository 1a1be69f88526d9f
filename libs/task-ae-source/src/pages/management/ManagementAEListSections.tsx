import { useRouteState } from '@mobile/feature-kit';
import { useLayoutEffect } from 'react';
import { AEComponentListSections } from '../../components/AEComponentListSections';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { PeriodPicker } from './PeriodPicker';
import { ReportButton } from './ReportButton';

/** All that was to be adjusted in a period. It opens with what the home has found. */
export function ManagementAEListSections() {
  const { filteredTasks, setTasks } = useTaskAE();
  const handed = useRouteState<IStockAdjustment[]>();
  useLayoutEffect(() => setTasks((found) => found ?? handed), [handed, setTasks]);
  return (
    <AEComponentListSections
      subtitle="Gestão"
      tasks={filteredTasks}
      path="/task/ae/management"
      events="TAREF_AE_MANAGEMENT"
      footer={<ReportButton />}
    >
      <PeriodPicker />
    </AEComponentListSections>
  );
}
