import { useProfile } from '@mobile/my-profile-source';
import { NothingPending } from '@mobile/task-kind';
import { XBody, XEmptyState } from '@team_tovi/kelpa';
import { type ReactNode, useCallback } from 'react';
import { LIST_OF } from '../contexts/list-type';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { findStep } from '../workflow/find-step';
import { shouldAbleNegativeStock } from '../workflow/should-able-negative-stock';
import { ProductsPage } from './ProductsPage';
import { TaskItem } from './TaskItem';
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

/** The adjustments under way, in tabs. */
export function AEComponentListProducts(props: AEComponentListProductsProps) {
  const { filterPath, eventPrefix, open, withStock, notice, footer } = props;
  const { store } = useProfile();
  const { typedFilteredTasks, typeToFilter, setSelectTask, handleAnalytics } = useTaskAE();
  const tasks = typedFilteredTasks[LIST_OF[typeToFilter]];
  const hasNegative = shouldAbleNegativeStock(store?.Loja.erp);

  const row = useCallback(
    (task: IStockAdjustment) => (
      <TaskItem
        task={task}
        states={[findStep(task)]}
        {...(withStock && { stock: task.stock, unit: task.unit })}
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
    <ProductsPage
      subtitle="Central de Tarefas"
      tasks={tasks}
      row={row}
      toFilter={{ path: filterPath, event: `${eventPrefix}_FILTER` }}
      nothing={<Nothing />}
      footer={footer}
    >
      <TypeTabs types={hasNegative ? ['pending', 'returned', 'rin'] : ['pending', 'returned']} />
      {tasks.length > 0 && notice}
    </ProductsPage>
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
