import { Navigate } from 'react-router-dom';
import { useTaskKind } from '../kind/kind-context';

/** The kind's detail screen with the open task, where it can be answered. */
export function DetailPage() {
  const { kind, store, selectTask, ...state } = useTaskKind();
  const { product, productLoading, loadProduct, finishTask } = state;
  const { Detail } = kind;
  if (!selectTask) {
    // The browser has reloaded the page: no task is open any more.
    const firstList = kind.hasChannels ? 'ecommerce' : 'sections';
    return <Navigate to={`${kind.path}/list/${firstList}`} replace />;
  }
  return (
    <Detail
      store={store ?? undefined}
      {...{ selectTask, product, productLoading, loadProduct, finishTask }}
    />
  );
}
