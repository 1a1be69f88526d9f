import { useTaskKind } from '../kind/kind-context';
import { ListFilter } from '../lists/ListFilter';

export function FilterPage() {
  const state = useTaskKind();
  return <ListFilter state={state} typeTask={state.kind.code} />;
}
