import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList, type ITask } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { type ReactNode, useCallback, useLayoutEffect } from 'react';
import { EmptyList } from './EmptyList';
import { hasActiveFilter } from './has-active-filter';
import type { ListPageProps, ListState } from './list-state';
import { TaskRows, type TaskRowsProps } from './TaskRows';
import { textTags } from './text-tags';
import { useRefreshListsOnOpen } from './use-refresh-lists-on-open';

interface ProductListProps<Task extends ITask> extends ListPageProps, TaskRowsProps<Task> {
  state: ListState & { setSelectTask?(task?: Task): void };
  /** What a tap on a task leads to; its detail if missing. */
  openTask?(task: Task): void;
  /** Called by a tap on a task in lists that don't open tasks. */
  onTap?(task: Task): void;
  /** Off where the tabs below the title count the tasks. */
  showPendings?: boolean;
  /** Below the title. */
  children?: ReactNode;
  emptyState?: ReactNode;
  footer?: ReactNode;
}

/** The tasks of one section. */
export function ProductList<Task extends ITask>(props: ProductListProps<Task>) {
  const {
    state,
    tasks,
    selection,
    path,
    filterPath = `${path}/filter`,
    eventPrefix,
    openTask,
  } = props;
  const { showPendings = true } = props;
  const { store, tasksMissing, setSelectTask, handleAnalytics } = state;
  const { push } = useNavigation();
  // Whoever is back at the list has left the task.
  useLayoutEffect(() => setSelectTask?.(undefined), [setSelectTask]);
  useRefreshListsOnOpen();
  const open = useCallback(
    (task: Task) => {
      setSelectTask?.(task);
      handleAnalytics(`${eventPrefix}_PROD_DETAIL`, { ean: task.ean });
      if (openTask) openTask(task);
      else push(`${path}/detail`);
    },
    [setSelectTask, handleAnalytics, eventPrefix, openTask, push, path],
  );
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        // The name of the section heads the page, so the kind's own becomes a tag.
        tags={textTags(store?.Loja.id, props.title)}
        title={state.selectedSection?.description}
        subtitle={props.subtitle}
        showPendings={showPendings && !tasksMissing}
        pendings={tasks.length}
        filterTop // shows the button that opens the filter page
        hasFilter={hasActiveFilter(state.countFilters) || state.taskOrderBy !== state.defaultOrder}
        onClickFilter={() => {
          handleAnalytics(`${eventPrefix}_PROD_FILTER`);
          // Has the filter page offer the orders of tasks.
          push(filterPath, 'product');
        }}
        {...(selection && {
          ...selection.headerProps,
          selectMany: tasks.length > 0, // there may be more to choose from in another tab
          onClickSelectAll: selection.toggleAll,
        })}
      >
        {props.children}
      </HeaderSectionProductList>
      {tasks.length > 0 ? (
        <TaskRows
          tasks={tasks}
          scrollResetKey={JSON.stringify([state.filter, state.taskOrderBy])}
          rowProps={props.rowProps}
          selection={selection}
          onOpen={props.onTap ?? open}
        />
      ) : (
        <EmptyList missing={tasksMissing}>{props.emptyState}</EmptyList>
      )}
      {props.footer}
    </XPage>
  );
}
