import { useNavigation } from '@mobile/feature-kit';
import { totalOf } from '@mobile/task-kind';
import { useCallback } from 'react';
import { Deadline } from '../components/Deadline';
import { ProductsPage } from '../components/ProductsPage';
import { TaskItem } from '../components/TaskItem';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { stateTags } from '../workflow/state-tags';
import { PeriodPicker } from './PeriodPicker';
import { ReportButton } from './ReportButton';

/** What was to be adjusted in one section, and what has become of it. */
export function ManagementAEListProducts() {
  const { filteredTasks: tasks, setSelectTask, handleAnalytics } = useTaskAE();
  const { push } = useNavigation();
  const row = useCallback(
    (task: IStockAdjustment) => (
      <TaskItem
        task={task}
        unit={task.unit}
        qtyCounted={totalOf(task.current_count_deposit, task.current_count_sales_hall)}
        states={stateTags(task)}
        onClick={() => {
          setSelectTask(task);
          handleAnalytics('TAREF_AE_MANAGEMENT_PROD_DETAIL', { ean: task.ean });
          push('/task/ae/management/detail');
        }}
      />
    ),
    [setSelectTask, handleAnalytics, push],
  );
  return (
    <ProductsPage
      subtitle="Gestão"
      tasks={tasks}
      row={row}
      toFilter={{
        path: '/task/ae/management/filter',
        event: 'TAREF_AE_MANAGEMENT_PROD_FILTER',
      }}
      footer={<ReportButton />}
    >
      <PeriodPicker />
      {tasks.length > 0 && <Deadline />}
    </ProductsPage>
  );
}
