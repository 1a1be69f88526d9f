import { Navigate } from 'react-router-dom';
import { useResume } from '../contexts/resume';
import { useLiveProduct } from '../contexts/use-live-product';
import { summaryKind } from '../kinds/summary-kinds';

/** One task on the screen of its kind, where it can only be read. */
export function TaskResumeProductDetail() {
  const { activeType, activeTask } = useResume().currentTask;
  const { product, productLoading } = useLiveProduct(activeTask);
  const { Detail } = summaryKind(activeType) ?? {};
  if (!Detail || !activeTask) return <Navigate to="/menu/task/resume" replace />;
  return (
    <Detail
      store={{ Loja: { id: activeTask.store } }}
      selectTask={activeTask}
      product={product}
      productLoading={productLoading}
    />
  );
}
