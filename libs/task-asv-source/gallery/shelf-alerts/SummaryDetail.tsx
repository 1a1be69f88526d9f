import { useRouteState } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { DETAILS, type DetailKind } from './details';

/** Another module's page with an alert of any store: of the store it knows the id, and nothing can be answered. */
export function SummaryDetail() {
  const task = useRouteState<ITask>();
  if (!task) return null;
  const ProductDetail = DETAILS[task.type as DetailKind];
  return (
    <ProductDetail store={{ Loja: { id: task.store } }} selectTask={task} productLoading={false} />
  );
}
