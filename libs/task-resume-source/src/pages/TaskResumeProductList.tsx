import { InfiniteList, LoadFailed, useNavigation, VirtualList } from '@mobile/feature-kit';
import { ProductItem } from '@mobile/ondra-br-common-components';
import { NothingPending } from '@mobile/task-kind';
import { XBody, XPage } from '@team_tovi/kelpa';
import { Navigate } from 'react-router-dom';
import { DrillDownHeader } from '../components/DrillDownHeader';
import { Placeholders } from '../components/Placeholders';
import { useResume } from '../contexts/resume';
import { useTaskPages } from '../contexts/use-task-pages';
import { initialOrder } from '../kinds/initial-order';
import { summaryKind } from '../kinds/summary-kinds';
import type { ISummaryTask } from '../kinds/summary-task';
import { hasActiveFilters } from '../pipelines/active-filters';

export function TaskResumeProductList() {
  const { currentTask } = useResume();
  // After a reload no kind is chosen.
  return currentTask.activeType ? <KindTasks /> : <Navigate to="/menu/task/resume" replace />;
}

/** What waits in one section of the stores. */
function KindTasks() {
  const { currentTask, setCurrentTask, filter, taskOrderBy } = useResume();
  const { activeType, activeSection = '' } = currentTask;
  const { count, tasks, hasFailed, refetch, ...pages } = useTaskPages();
  const { push } = useNavigation();
  const kind = summaryKind(activeType);
  const open = (activeTask: ISummaryTask) => {
    setCurrentTask({ ...currentTask, activeTask });
    push('/menu/task/resume/product-detail');
  };
  const isEmpty = tasks?.length === 0;
  return (
    <XPage>
      <DrillDownHeader
        title={activeSection}
        subtitle="Resumo de Tarefas"
        listLevel="product"
        hasFilter={hasActiveFilters(filter, activeType) || taskOrderBy !== initialOrder(activeType)}
        count={count}
      />
      {isEmpty && <NothingPending />}
      {!isEmpty && (
        <XBody isFull={hasFailed}>
          {hasFailed && <LoadFailed onRetry={refetch} />}
          {!hasFailed && !tasks && <Placeholders />}
          {tasks && (
            <InfiniteList {...pages}>
              <VirtualList
                items={tasks}
                keyOf={({ _id }) => _id}
                estimatedHeight={150}
                gap={16}
                // On the way back only the first page is there again.
                forgetsScrollPosition
                renderRow={(task) => (
                  <ProductItem
                    src={task.product_img}
                    productDescription={task.product_name}
                    ean={task.ean}
                    sku={task.sku}
                    store={task.store}
                    withDivider
                    rightArrow={kind?.Detail !== undefined}
                    onClick={kind?.Detail && (() => open(task))}
                    {...kind?.row(task)}
                  />
                )}
              />
            </InfiniteList>
          )}
        </XBody>
      )}
    </XPage>
  );
}
