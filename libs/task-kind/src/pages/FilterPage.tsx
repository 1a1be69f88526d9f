import { useTaskKind } from '../kind/kind-context';
import { ListFilter } from '../lists/ListFilter';

/** Where the user orders and filters the kind's lists. */
export function FilterPage() {
  const state = useTaskKind();
  return <ListFilter state={state} typeTask={state.kind.code} />;
}
