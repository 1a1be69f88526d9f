import { type ITask, taskExpire } from '@mobile/ondra-br-common-components';
import { useCallback } from 'react';
import { useTaskKind } from '../kind/kind-context';
import { ProductList } from '../lists/ProductList';
import { useAreaName } from '../lists/use-area-name';
import { PriceChangeNotice } from './PriceChangeNotice';

/** The kind's tasks in the chosen section. */
export function ProductPage() {
  const state = useTaskKind();
  const { kind, filteredTasks: tasksOfSection, selectedEcommerce } = state;
  const area = useAreaName();
  const { subtitle = area } = kind;
  const facts = useCallback(
    (task: ITask) => ({
      stock: task.stock,
      unit: task.unit,
      upperStates: taskExpire(task),
      ...kind.rowProps(task),
    }),
    [kind],
  );
  return (
    <ProductList
      state={state}
      tasks={tasksOfSection}
      rowProps={facts}
      title={kind.title}
      subtitle={
        kind.hasChannels ? `${subtitle} - ${selectedEcommerce?.description ?? ''}` : subtitle
      }
      path={kind.path}
      eventPrefix={kind.eventPrefix}
      footer={<PriceChangeNotice />} // shows only after an answer that asks for a new price
    />
  );
}
