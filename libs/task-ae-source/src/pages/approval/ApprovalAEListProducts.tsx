import { useNavigation, useSelection } from '@mobile/feature-kit';
import { NothingPending, totalOf } from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback, useState } from 'react';
import { Deadline } from '../../components/Deadline';
import { ProductsPage } from '../../components/ProductsPage';
import { SelectableRow } from '../../components/SelectableRow';
import { TaskItem } from '../../components/TaskItem';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { findState } from '../../workflow/find-state';
import { ApproveManyModal } from './ApproveManyModal';
import { useBulkApproval } from './use-bulk-approval';

const keyOf = ({ hash }: IStockAdjustment) => hash;

/** The counts of a section that wait for the manager, who decides on each or approves many at once. */
export function ApprovalAEListProducts() {
  const { filteredTasks: tasks, setSelectTask, handleAnalytics } = useTaskAE();
  const { push } = useNavigation();
  const { active, chosen, has, toggle, ...selection } = useSelection({ items: tasks, keyOf });
  const [isAsking, setIsAsking] = useState(false);
  const approve = useBulkApproval();

  const row = useCallback(
    (task: IStockAdjustment) => {
      const log = () => handleAnalytics('APPROVAL_AE_PROD_DETAIL', { ean: task.ean });
      const choose = () => {
        if (!has(task)) log();
        toggle(task);
      };
      const open = () => {
        setSelectTask(task);
        log();
        push('/task/ae/approval/detail');
      };
      return (
        <SelectableRow isChosen={active ? has(task) : undefined} toggle={choose}>
          <TaskItem
            task={task}
            unit={task.unit}
            qtyCounted={totalOf(task.current_count_deposit, task.current_count_sales_hall)}
            states={[findState(task)]}
            rightArrow={!active}
            onClick={active ? choose : open}
          />
        </SelectableRow>
      );
    },
    [active, has, toggle, setSelectTask, handleAnalytics, push],
  );
  return (
    <ProductsPage
      subtitle="Central de Aprovações"
      tasks={tasks}
      row={row}
      toFilter={{ path: '/task/ae/filter', event: 'APPROVAL_AE_PROD_FILTER' }}
      selection={{
        selectMany: tasks.length > 0,
        onClickSelectAll: selection.toggleAll,
        ...selection.headerProps,
      }}
      nothing={<NothingPending subtitle="Não há aprovações pendentes" />}
      footer={
        <>
          {active && chosen.length > 0 && (
            <XFooter>
              <XButton
                text="Enviar para o assistente"
                type="solid"
                size="xl"
                onClick={() => setIsAsking(true)}
              />
            </XFooter>
          )}
          <ApproveManyModal
            visible={isAsking}
            count={chosen.length}
            close={() => setIsAsking(false)}
            confirm={(observation) => {
              setIsAsking(false);
              approve(chosen, observation).finally(selection.end);
            }}
          />
        </>
      }
    >
      {tasks.length > 0 && <Deadline />}
    </ProductsPage>
  );
}
