import type { IDizezuvuPrice, IProduct, ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useState } from 'react';
import { useLocation } from 'react-router-dom';
import type { TaskKind } from './task-kind-settings';
import { useFinishTask } from './use-finish-task';
import { useSteady } from './use-steady';
import { useTaskList } from './use-task-list';
import { type FoundProduct, useTaskProduct } from './use-task-product';

/** A closed task whose price is still to be changed, with all that the form for it starts from. */
export interface PriceChange {
  task: ITask;
  product: IProduct;
  dizezuvu: IDizezuvuPrice;
}

const NONE: never[] = [];

/** All that the screens of one kind share, for as long as the user is among them. */
export function useKindState<Task extends ITask>(kind: TaskKind<Task>) {
  const { store, userName, handleAnalytics } = kind.hooks.useProfile();
  const { taskCenter = {}, tasksMissing } = kind.hooks.useTasks();
  const { pathname } = useLocation();
  const found = kind.source ? kind.source(taskCenter, pathname) : taskCenter[kind.code]?.tasks;
  // Until those of this store are there, the buckets may hold another one's.
  const tasks = tasksMissing ? NONE : (found as Task[] | undefined);
  const list = useTaskList(tasks, kind, kind.defaultOrder);

  const [selectTask, setSelectTask] = useState<Task>();
  const [auxTask, setAuxTask] = useState<PriceChange>();
  const openTask = useCallback((task?: Task) => {
    if (task) setAuxTask(undefined);
    setSelectTask(task);
  }, []);

  const { isLoading, ...about } = useTaskProduct(selectTask, store?.Loja, kind.lookup);
  const onClosed = (task: Task, { product, dizezuvu }: FoundProduct) => {
    if (task.create_sap_task && product && dizezuvu) setAuxTask({ task, product, dizezuvu });
  };
  const finishTask = useFinishTask(kind, {
    ...about,
    selectTask,
    store,
    userName,
    handleAnalytics,
    onClosed,
  });

  return useSteady({
    kind,
    store,
    handleAnalytics,
    tasksMissing,
    ...list,
    selectTask,
    setSelectTask: openTask,
    product: about.product,
    productLoading: isLoading,
    finishTask,
    auxTask,
    setAuxTask,
  });
}

export type KindState<Task extends ITask = ITask> = ReturnType<typeof useKindState<Task>>;
