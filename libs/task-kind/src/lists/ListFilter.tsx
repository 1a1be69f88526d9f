import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { TaskFilter } from '../filter/TaskFilter';
import type { ListState } from './list-state';

interface ListFilterProps {
  state: ListState;
  /** The kind's code. */
  typeTask: string;
}

/** Orders and filters the list from which the user came. That list tells in the route's state what it orders. */
export const ListFilter = ({ state, typeTask }: ListFilterProps) => (
  <TaskFilter
    {...state}
    onBack={useGoBack()}
    store={state.store?.Loja.id ?? ''}
    typeTask={typeTask}
    typeOrderPage={useRouteState<string>()}
  />
);
