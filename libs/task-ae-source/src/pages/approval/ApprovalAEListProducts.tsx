import { useSelection } from '@mobile/feature-kit';
import {
  NothingPending,
  ProductList,
  TASK_KINDS,
  TodaysAdjustmentDeadline,
} from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback, useState } from 'react';
import { countRowProps } from '../../components/count-row-props';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { findState } from '../../workflow/find-state';
import { ApproveManyModal } from './ApproveManyModal';
import { useBulkApproval } from './use-bulk-approval';

const keyOf = ({ hash }: IStockAdjustment) => hash;
const rowProps = (task: IStockAdjustment) => ({
  ...countRowProps(task),
  states: [findState(task)],
});

/** The counts of a section that wait for the manager, who decides on each or approves many at once. */
export function ApprovalAEListProducts() {
  const state = useTaskAE();
  const { filteredTasks: tasks, handleAnalytics } = state;
  // To the analytics, a task that is selected counts like one that is opened.
  const onAdd = useCallback(
    ({ ean }: IStockAdjustment) => handleAnalytics('APPROVAL_AE_PROD_DETAIL', { ean }),
    [handleAnalytics],
  );
  const selection = useSelection({ items: tasks, keyOf, onAdd });
  const { isActive: isSelecting, selected, clearAndEnd: endSelection } = selection;
  const [isConfirming, setIsConfirming] = useState(false);
  const approve = useBulkApproval();
  return (
    <ProductList
      state={state}
      tasks={tasks}
      rowProps={rowProps}
      selection={selection}
      title={TASK_KINDS.ae.title}
      subtitle="Central de Aprovações"
      path="/task/ae/approval"
      filterPath="/task/ae/filter"
      eventPrefix="APPROVAL_AE"
      emptyState={<NothingPending subtitle="Não há aprovações pendentes" />}
      footer={
        <>
          {isSelecting && selected.length > 0 && (
            <XFooter>
              <XButton
                text="Enviar para o assistente"
                type="solid"
                size="xl"
                onClick={() => setIsConfirming(true)}
              />
            </XFooter>
          )}
          <ApproveManyModal
            visible={isConfirming}
            count={selected.length}
            onClose={() => setIsConfirming(false)}
            onConfirm={(observation) => {
              setIsConfirming(false);
              approve(selected, observation).finally(endSelection);
            }}
          />
        </>
      }
    >
      {tasks.length > 0 && <TodaysAdjustmentDeadline />}
    </ProductList>
  );
}
