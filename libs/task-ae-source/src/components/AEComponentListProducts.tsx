import { useGoBack, useNavigation, VirtualList } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderSectionProductList,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { NothingPending, TASK_KINDS, textTags } from '@mobile/task-kind';
import { XBody, XEmptyState, XPage } from '@team_tovi/kelpa';
import { type ReactNode, useCallback, useLayoutEffect } from 'react';
import { LIST_OF } from '../contexts/list-type';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { findStep } from '../workflow/find-step';
import { shouldAbleNegativeStock } from '../workflow/should-able-negative-stock';
import { TypeTabs } from './TypeTabs';

interface AEComponentListProductsProps {
  filterPath: string;
  /** What the analytics call the list. */
  eventPrefix: 'TAREF_AE_PROD' | 'TOOL_AE_PROD';
  open(task: IStockAdjustment): void;
  /** Rows tell what is in stock. */
  withStock?: boolean;
  /** Between the tabs and the tasks, while there are any. */
  notice?: ReactNode;
  footer?: ReactNode;
}

const keyOf = ({ hash }: IStockAdjustment) => hash;

/** The adjustments under way, in tabs. */
export function AEComponentListProducts(props: AEComponentListProductsProps) {
  const { filterPath, eventPrefix, open, withStock, notice, footer } = props;
  const { store } = useProfile();
  const state = useTaskAE();
  const { typedFilteredTasks, typeToFilter, setSelectTask, setProduct, handleAnalytics } = state;
  const tasks = typedFilteredTasks[LIST_OF[typeToFilter]];
  const { push } = useNavigation();
  useLayoutEffect(() => {
    setSelectTask(undefined);
    setProduct(undefined);
  }, [setSelectTask, setProduct]);

  const row = useCallback(
    (task: IStockAdjustment) => (
      <ProductItem
        src={task.product_img}
        ean={task.ean}
        sku={task.sku}
        curve={task.curve || undefined}
        weightVariable={task.weight_variable}
        productDescription={capitalize(task.product_name)}
        stock={withStock ? task.stock : undefined}
        unit={withStock ? task.unit : undefined}
        states={[findStep(task)]}
        rightArrow
        withDivider
        onClick={() => {
          setSelectTask(task);
          handleAnalytics(`${eventPrefix}_DETAIL`, { ean: task.ean });
          open(task);
        }}
      />
    ),
    [withStock, setSelectTask, handleAnalytics, eventPrefix, open],
  );
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Ajuste de Estoque')}
        title={state.selectedSection?.description}
        subtitle="Central de Tarefas"
        showPendings
        pendings={tasks.length}
        filterTop
        hasFilter={
          Object.values(state.countFilters).some(Boolean) ||
          state.taskOrderBy !== TASK_KINDS.ae.defaultOrder
        }
        onClickFilter={() => {
          handleAnalytics(`${eventPrefix}_FILTER`);
          push(filterPath, 'product');
        }}
      >
        <TypeTabs
          types={
            shouldAbleNegativeStock(store?.Loja.erp)
              ? ['pending', 'returned', 'rin']
              : ['pending', 'returned']
          }
        />
        {tasks.length > 0 && notice}
      </HeaderSectionProductList>
      {tasks.length > 0 ? (
        <XBody>
          <VirtualList items={tasks} keyOf={keyOf} row={row} estimate={150} gap={16} />
        </XBody>
      ) : (
        <Nothing />
      )}
      {footer}
    </XPage>
  );
}

function Nothing() {
  const { brand, origin, sector, responsible } = useTaskAE().countFilters;
  if (!brand && !origin && !sector && !responsible) return <NothingPending />;
  return (
    <XBody isFull>
      <XEmptyState type="not-found" title="Nenhum resultado encontrado" centered />
    </XBody>
  );
}
