import { ProductList, TASK_KINDS, TodaysAdjustmentDeadline } from '@mobile/task-kind';
import { countRowProps } from '../../components/count-row-props';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { stateTags } from '../../workflow/state-tags';
import { PeriodPicker } from './PeriodPicker';
import { ReportButton } from './ReportButton';

const rowProps = (task: IStockAdjustment) => ({ ...countRowProps(task), states: stateTags(task) });

/** The adjustments of one section and of the chosen days, with what has become of them. */
export function ManagementAEListProducts() {
  const state = useTaskAE();
  const { filteredTasks: tasks } = state;
  return (
    <ProductList
      state={state}
      tasks={tasks}
      rowProps={rowProps}
      title={TASK_KINDS.ae.title}
      subtitle="Gestão"
      path="/task/ae/management"
      eventPrefix="TAREF_AE_MANAGEMENT"
      footer={<ReportButton />}
    >
      {tasks.length > 0 && <TodaysAdjustmentDeadline />}
      <PeriodPicker />
    </ProductList>
  );
}
