import { useRouteState } from '@mobile/feature-kit';
import { useLayoutEffect } from 'react';
import { SectionsPage } from '../components/SectionsPage';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { PeriodPicker } from './PeriodPicker';
import { ReportButton } from './ReportButton';

/** All that was to be adjusted in a period. It opens with what the home has found. */
export function ManagementAEListSections() {
  const { filteredTasks, setTasks } = useTaskAE();
  const handed = useRouteState<IStockAdjustment[]>();
  useLayoutEffect(() => setTasks((found) => found ?? handed), [handed, setTasks]);
  return (
    <SectionsPage
      subtitle="Gestão"
      tasks={filteredTasks}
      toFilter={{
        path: '/task/ae/management/filter',
        event: 'TAREF_AE_MANAGEMENT_SECTION_FILTER',
      }}
      toProducts={{
        path: '/task/ae/management/list/products',
        event: 'TAREF_AE_MANAGEMENT_PROD_LIST',
      }}
      footer={<ReportButton />}
    >
      <PeriodPicker />
    </SectionsPage>
  );
}
