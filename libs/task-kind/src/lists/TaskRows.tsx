import { SelectableRow, type Selection, VirtualList } from '@mobile/feature-kit';
import { capitalize, type ITask, ProductItem } from '@mobile/ondra-br-common-components';
import { XBody } from '@team_tovi/kelpa';
import { type ComponentProps, useCallback } from 'react';

export interface TaskRowsProps<Task extends ITask> {
  tasks: Task[];
  /** Filter and order as text. When it changes, the list starts at its top. */
  scrollResetKey?: string;
  /** What a row shows beyond the product. */
  rowProps(task: Task): Partial<ComponentProps<typeof ProductItem>>;
  /** For a list in which several tasks can be chosen. */
  selection?: Selection<Task>;
}

const keyOf = ({ hash }: ITask) => hash;

/** A tap opens a task or, while the user chooses several, chooses it like the checkbox. */
export function TaskRows<Task extends ITask>(
  props: TaskRowsProps<Task> & { onOpen(task: Task): void },
) {
  const { tasks, scrollResetKey, rowProps, selection, onOpen } = props;
  const { isActive = false, isSelected, toggle } = selection ?? {};
  const row = useCallback(
    (task: Task) => {
      const choose = () => toggle?.(task);
      return (
        <SelectableRow isSelected={isActive ? isSelected?.(task) : undefined} toggle={choose}>
          <ProductItem
            src={task.product_img}
            ean={task.ean}
            sku={task.sku}
            curve={task.curve || undefined}
            productDescription={capitalize(task.product_name)}
            // The name ends with the size, which tells a product from the next.
            descriptionLineClamp={2}
            rightArrow={!isActive}
            withDivider
            onClick={isActive ? choose : () => onOpen(task)}
            {...rowProps(task)}
          />
        </SelectableRow>
      );
    },
    [rowProps, isActive, isSelected, toggle, onOpen],
  );
  return (
    <XBody>
      <VirtualList
        items={tasks}
        scrollResetKey={scrollResetKey}
        keyOf={keyOf}
        renderRow={row}
        estimatedHeight={148}
        gap={16}
      />
    </XBody>
  );
}
