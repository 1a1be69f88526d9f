import { useTaskKind } from '../kind/kind-context';

/** The kind's detail screen with the open task, where it can be answered. */
export function DetailPage() {
  const { kind, store, selectTask, product, productLoading, finishTask } = useTaskKind();
  const { Detail } = kind;
  return (
    <Detail store={store ?? undefined} {...{ selectTask, product, productLoading, finishTask }} />
  );
}
