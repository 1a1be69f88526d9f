import { useRouteState } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { DETAILS, type DetailKind } from './details';

/**
 * Stands for the summary, which shows alerts of any store. It knows only the store's id, and nothing can be answered.
 */
export function SummaryDetail() {
  const task = useRouteState<ITask>();
  if (!task) return null;
  const ProductDetail = DETAILS[task.type as DetailKind];
  return (
    <ProductDetail store={{ Loja: { id: task.store } }} selectTask={task} productLoading={false} />
  );
}
