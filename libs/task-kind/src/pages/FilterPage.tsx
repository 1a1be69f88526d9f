import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { TaskFilter } from '../filter/TaskFilter';
import { useTaskKind } from '../kind/kind-context';

/** Orders and filters the list that led here. */
export function FilterPage() {
  const state = useTaskKind();
  return (
    <TaskFilter
      onBack={useGoBack()}
      store={state.store?.Loja.id ?? ''}
      typeTask={state.kind.code}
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
