import { useNavigation, VirtualList } from '@mobile/feature-kit';
import {
  capitalize,
  type ITask,
  ProductItem,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import { XBody } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import { eventOf } from '../kind/event-of';
import { useTaskKind } from '../kind/kind-context';
import { EmptyList } from './EmptyList';

const keyOf = ({ hash }: ITask) => hash;

/** The tasks of the list; a tap opens one. */
export function TaskRows() {
  const { kind, filteredTasks, setSelectTask, handleAnalytics } = useTaskKind();
  const { push } = useNavigation();
  const row = useCallback(
    (task: ITask) => (
      <ProductItem
        src={task.product_img}
        ean={task.ean}
        sku={task.sku}
        productDescription={capitalize(task.product_name)}
        stock={task.stock}
        unit={task.unit}
        curve={task.curve || undefined}
        upperStates={taskExpire(task)}
        rightArrow
        withDivider
        onClick={() => {
          setSelectTask(task);
          handleAnalytics(eventOf(kind.code, 'PROD_DETAIL'), { ean: task.ean });
          push(`${kind.path}/detail`);
        }}
        {...kind.row(task)}
      />
    ),
    [kind, setSelectTask, handleAnalytics, push],
  );
  if (!filteredTasks.length) return <EmptyList />;
  return (
    <XBody>
      <VirtualList items={filteredTasks} keyOf={keyOf} row={row} estimate={150} gap={16} />
    </XBody>
  );
}
