import { useRouteState } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { DETAILS, type DetailKind } from './details';

/**
 * Plays a page of the task summary, a module that shows the alerts of any store. That page knows only the store's id,
 * and its user can read an alert but not answer it.
 */
export function SummaryDetail() {
  const task = useRouteState<ITask>();
  if (!task) return null;
  const ProductDetail = DETAILS[task.type as DetailKind];
  return (
    <ProductDetail store={{ Loja: { id: task.store } }} selectTask={task} productLoading={false} />
  );
}
