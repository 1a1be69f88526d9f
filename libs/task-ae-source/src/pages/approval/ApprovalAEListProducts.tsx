import { useGoBack, useNavigation, useSelection, VirtualList } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderSectionProductList,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { NothingPending, TASK_KINDS, textTags, totalOf } from '@mobile/task-kind';
import { XBody, XButton, XFooter, XPage } from '@team_tovi/kelpa';
import { useCallback, useLayoutEffect, useState } from 'react';
import { Deadline } from '../../components/Deadline';
import { SelectableRow } from '../../components/SelectableRow';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { findState } from '../../workflow/find-state';
import { ApproveManyModal } from './ApproveManyModal';
import { useBulkApproval } from './use-bulk-approval';

const keyOf = ({ hash }: IStockAdjustment) => hash;

/** The counts of a section that wait for the manager, who decides on each or approves many at once. */
export function ApprovalAEListProducts() {
  const { store } = useProfile();
  const state = useTaskAE();
  const { filteredTasks: tasks, setSelectTask, setProduct, handleAnalytics } = state;
  const { push } = useNavigation();
  const selection = useSelection({ items: tasks, keyOf });
  const { active, chosen, has, toggle } = selection;
  const [isAsking, setIsAsking] = useState(false);
  const approve = useBulkApproval();
  useLayoutEffect(() => {
    setSelectTask(undefined);
    setProduct(undefined);
  }, [setSelectTask, setProduct]);

  const row = useCallback(
    (task: IStockAdjustment) => {
      const choose = () => {
        if (!has(task)) handleAnalytics('APPROVAL_AE_PROD_DETAIL', { ean: task.ean });
        toggle(task);
      };
      const open = () => {
        setSelectTask(task);
        handleAnalytics('APPROVAL_AE_PROD_DETAIL', { ean: task.ean });
        push('/task/ae/approval/detail');
      };
      return (
        <SelectableRow isChosen={active ? has(task) : undefined} toggle={choose}>
          <ProductItem
            src={task.product_img}
            ean={task.ean}
            sku={task.sku}
            curve={task.curve || undefined}
            unit={task.unit}
            weightVariable={task.weight_variable}
            productDescription={capitalize(task.product_name)}
            states={[findState(task)]}
            qtyCounted={totalOf(task.current_count_deposit, task.current_count_sales_hall)}
            rightArrow={!active}
            withDivider
            onClick={active ? choose : open}
          />
        </SelectableRow>
      );
    },
    [active, has, toggle, setSelectTask, handleAnalytics, push],
  );
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Ajuste de Estoque')}
        title={state.selectedSection?.description}
        subtitle="Central de Aprovações"
        showPendings
        pendings={tasks.length}
        filterTop
        hasFilter={
          Object.values(state.countFilters).some(Boolean) ||
          state.taskOrderBy !== TASK_KINDS.ae.defaultOrder
        }
        onClickFilter={() => {
          handleAnalytics('APPROVAL_AE_PROD_FILTER');
          push('/task/ae/filter', 'product');
        }}
        selectMany={tasks.length > 0}
        onClickSelectAll={selection.toggleAll}
        {...selection.headerProps}
      >
        {tasks.length > 0 && <Deadline />}
      </HeaderSectionProductList>
      {tasks.length > 0 ? (
        <XBody>
          <VirtualList items={tasks} keyOf={keyOf} row={row} estimate={150} gap={16} />
        </XBody>
      ) : (
        <NothingPending subtitle="Não há aprovações pendentes" />
      )}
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
    </XPage>
  );
}
