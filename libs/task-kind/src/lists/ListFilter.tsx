import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { TaskFilter } from '../filter/TaskFilter';
import type { ListState } from './list-state';

interface ListFilterProps {
  state: ListState;
  /** The kind's code. */
  typeTask: string;
}

/** Orders and filters the list from which the user came: one of sections or of products, as the route's state tells. */
export const ListFilter = ({ state, typeTask }: ListFilterProps) => (
  <TaskFilter
    {...state}
    onBack={useGoBack()}
    store={state.store?.Loja.id ?? ''}
    typeTask={typeTask}
    typeOrderPage={useRouteState<'section' | 'product'>()}
  />
);
