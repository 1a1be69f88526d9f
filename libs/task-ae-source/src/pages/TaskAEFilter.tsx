import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { TaskFilter } from '@mobile/task-kind';
import { useTaskAE } from '../contexts/StockAdjustProvider';

/** Orders and filters the list that led here. */
export function TaskAEFilter() {
  const { store } = useProfile();
  const state = useTaskAE();
  return (
    <TaskFilter
      onBack={useGoBack()}
      store={store?.Loja.id ?? ''}
      typeTask="ae"
      typeOrderPage={useRouteState<string>()}
      selectedSection={state.selectedSection}
      sectionOrder={state.sectionOrder}
      taskOrderBy={state.taskOrderBy}
      filter={state.filter}
      countFilters={state.countFilters}
      listForFilter={state.listForFilter}
      setSectionOrder={state.setSectionOrder}
      setTaskOrderBy={state.setTaskOrderBy}
      setFilter={state.setFilter}
    />
  );
}
