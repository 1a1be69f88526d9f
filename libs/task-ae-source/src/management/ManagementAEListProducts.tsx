import { useGoBack, useNavigation, VirtualList } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderSectionProductList,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { NothingPending, TASK_KINDS, textTags, totalOf } from '@mobile/task-kind';
import { XBody, XPage } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import { Deadline } from '../components/Deadline';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { stateTags } from '../workflow/state-tags';
import { PeriodPicker } from './PeriodPicker';
import { ReportButton } from './ReportButton';

const keyOf = ({ hash }: IStockAdjustment) => hash;

/** What was to be adjusted in one section, and what has become of it. */
export function ManagementAEListProducts() {
  const { store } = useProfile();
  const state = useTaskAE();
  const { filteredTasks: tasks, setSelectTask, handleAnalytics } = state;
  const { push } = useNavigation();

  const row = useCallback(
    (task: IStockAdjustment) => (
      <ProductItem
        src={task.product_img}
        ean={task.ean}
        sku={task.sku}
        curve={task.curve || undefined}
        unit={task.unit}
        weightVariable={task.weight_variable}
        productDescription={capitalize(task.product_name)}
        states={stateTags(task)}
        qtyCounted={totalOf(task.current_count_deposit, task.current_count_sales_hall)}
        rightArrow
        withDivider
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
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Ajuste de Estoque')}
        title={state.selectedSection?.description}
        subtitle="Gestão"
        showPendings
        pendings={tasks.length}
        filterTop
        hasFilter={
          Object.values(state.countFilters).some(Boolean) ||
          state.taskOrderBy !== TASK_KINDS.ae.defaultOrder
        }
        onClickFilter={() => {
          handleAnalytics('TAREF_AE_MANAGEMENT_PROD_FILTER');
          push('/task/ae/management/filter', 'product');
        }}
      >
        <PeriodPicker />
        {tasks.length > 0 && <Deadline />}
      </HeaderSectionProductList>
      {tasks.length > 0 ? (
        <XBody>
          <VirtualList items={tasks} keyOf={keyOf} row={row} estimate={190} gap={16} />
        </XBody>
      ) : (
        <NothingPending />
      )}
      <ReportButton />
    </XPage>
  );
}
