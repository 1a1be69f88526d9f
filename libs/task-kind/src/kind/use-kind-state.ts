import { notify } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct, ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useRef, useState } from 'react';
import type { FullTaskKindSettings } from './task-kind-settings';
import { useFinishTask } from './use-finish-task';
import { useLiveTask } from './use-live-task';
import { useStableValue } from './use-stable-value';
import { useTaskList } from './use-task-list';
import { type FoundProduct, useTaskProduct } from './use-task-product';

/** A closed task whose price is still to be changed, with all that the form for it starts from. */
export interface PriceChange {
  task: ITask;
  product: IProduct;
  /** The tills' price. */
  dizezuvu: IDizezuvuPrice;
}

const NONE: never[] = [];
const NO_PRICE_CHANGE =
  'A alteração de preço não foi solicitada: falta o preço do caixa. Peça-a mais tarde em Ferramentas ou ao gerente.';

/** All that the screens of one kind share, for as long as the user is among them. */
export function useKindState<Task extends ITask>(kind: FullTaskKindSettings<Task>) {
  const { store, userName, handleAnalytics } = kind.hooks.useProfile();
  const { taskCenter = {}, tasksMissing } = kind.hooks.useTasks();
  // Until this store's tasks are there, the buckets may hold those of another. Without a bucket, the list stays.
  const tasks = tasksMissing ? NONE : (taskCenter[kind.code]?.tasks as Task[] | undefined);
  const list = useTaskList(tasks, kind, kind.defaultOrder);

  const { selectTask, setSelectTask } = useLiveTask(tasks ?? NONE);
  /** The task that was just closed, if its answer asks for a new price. */
  const [auxTask, setAuxTask] = useState<PriceChange>();
  /** The calls that tell the service which tasks were opened, by the tasks' hashes. */
  const openings = useRef(new Map<string, Promise<unknown>>());
  const openHash = useRef<string>(undefined);
  const { onOpen } = kind;
  const openTask = useCallback(
    (task?: Task) => {
      // A second tap on the row of an open task doesn't open the task again.
      if (task && task.hash === openHash.current) return;
      openHash.current = task?.hash;
      if (!task) return setSelectTask(undefined);
      setAuxTask(undefined);
      const opened = onOpen?.(task);
      setSelectTask(opened?.task ?? task);
      if (!opened?.reported) return;
      const earlier = openings.current.get(task.hash);
      openings.current.set(task.hash, Promise.all([earlier, opened.reported]));
    },
    [onOpen, setSelectTask],
  );

  const { load, ...found } = useTaskProduct(selectTask, store?.Loja, kind.productLookup);
  const onClosed = (task: Task, { product, dizezuvu }: FoundProduct) => {
    if (!task.create_sap_task) return;
    if (product && dizezuvu) setAuxTask({ task, product, dizezuvu });
    else notify('warning', NO_PRICE_CHANGE);
  };
  const finishTask = useFinishTask(kind, {
    ...found,
    selectTask,
    store,
    userName,
    openingCallOf: ({ hash }) => openings.current.get(hash),
    handleAnalytics,
    onClosed,
  });

  // The screens render again only when one of these has changed.
  return useStableValue({
    kind,
    store,
    handleAnalytics,
    tasksMissing,
    ...list,
    selectTask,
    setSelectTask: openTask,
    product: found.product,
    productLoading: found.isLoading,
    loadProduct: load,
    finishTask,
    auxTask,
    setAuxTask,
  });
}

export type KindState<Task extends ITask = ITask> = ReturnType<typeof useKindState<Task>>;
