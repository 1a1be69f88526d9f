import { NothingPending, ProductList, TASK_KINDS } from '@mobile/task-kind';
import { XBody, XEmptyState } from '@team_tovi/kelpa';
import { type ReactNode, useCallback } from 'react';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { findStep } from '../workflow/find-step';
import { shouldAbleNegativeStock } from '../workflow/should-able-negative-stock';
import { TypeTabs } from './TypeTabs';

interface AEComponentListProductsProps {
  /** Where the list stands. The pages of its details and filters lie below. */
  path: string;
  /** The names of the analytics events begin with this text. */
  eventPrefix: string;
  /** In place of the task's detail page, which opens without it. */
  openTask?(task: IStockAdjustment): void;
  showsStock?: boolean;
  /** Between the tabs and the tasks, while there are any. */
  notice?: ReactNode;
  footer?: ReactNode;
}

/** The adjustments of one section, or of the whole tool, in tabs. */
export function AEComponentListProducts(props: AEComponentListProductsProps) {
  const { showsStock, notice, ...more } = props;
  const state = useTaskAE();
  const { tasksOfOpenTab: tasks } = state;
  const hasNegativeTab = shouldAbleNegativeStock(state.store?.Loja.erp);
  const rowProps = useCallback(
    (task: IStockAdjustment) => ({
      weightVariable: task.weight_variable,
      states: [findStep(task)],
      ...(showsStock && { stock: task.stock, unit: task.unit }),
    }),
    [showsStock],
  );
  return (
    <ProductList
      state={state}
      tasks={tasks}
      rowProps={rowProps}
      title={TASK_KINDS.ae.title}
      subtitle="Central de Tarefas"
      emptyState={<NoTasks />}
      {...more}
    >
      <TypeTabs types={hasNegativeTab ? ['pending', 'returned', 'rin'] : ['pending', 'returned']} />
      {tasks.length > 0 && notice}
    </ProductList>
  );
}

/** After a filter by state or curve alone, the text is the same as without any filter. */
function NoTasks() {
  const { brand, origin, sector, responsible } = useTaskAE().countFilters;
  if (!brand && !origin && !sector && !responsible) return <NothingPending />;
  return (
    <XBody isFull>
      <XEmptyState type="not-found" title="Nenhum resultado encontrado" centered />
    </XBody>
  );
}
