import { useGoBack, useInitialRouteState } from '@mobile/feature-kit';
import { TaskFilter } from '@mobile/task-kind';
import { Navigate } from 'react-router-dom';
import { useResume } from '../contexts/resume';
import { useFilterOptions } from '../contexts/use-filter-options';
import { countActiveFilters } from '../pipelines/active-filters';

/** The filter page's `store` for a list that is about several. */
const SEVERAL_STORES = '';

/** Orders and filters the list that led here. */
export function ResumeFilter() {
  /** What the list shows: it decides the orders on offer. */
  const level = useInitialRouteState<'section' | 'product'>();
  const state = useResume();
  const { activeType, activeSection } = state.currentTask;
  const onBack = useGoBack();
  const listForFilter = useFilterOptions(activeType);
  if (!activeType) return <Navigate to="/menu/task/resume" replace />;
  return (
    <TaskFilter
      onBack={onBack}
      store={SEVERAL_STORES}
      typeTask={activeType}
      typeOrderPage={level}
      selectedSection={activeSection ? { description: activeSection } : undefined}
      sectionOrder={state.sectionOrder}
      taskOrderBy={state.taskOrderBy}
      filter={state.filter}
      countFilters={countActiveFilters(state.filter, activeType)}
      listForFilter={listForFilter}
      setSectionOrder={state.setSectionOrder}
      setTaskOrderBy={state.setTaskOrderBy}
      setFilter={state.setFilter}
    />
  );
}
