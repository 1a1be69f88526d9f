import { useRouteState } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { DETAIL_SCREENS, type DetailKind } from './detail-screens';

/**
 * Plays a page of the task summary, which shows the alerts of any store. That page knows only the store's id, and its
 * user can read an alert but not answer it.
 */
export function SummaryDetail() {
  const task = useRouteState<ITask>();
  if (!task) return null;
  const ProductDetail = DETAIL_SCREENS[task.type as DetailKind];
  return (
    <ProductDetail store={{ Loja: { id: task.store } }} selectTask={task} productLoading={false} />
  );
}
