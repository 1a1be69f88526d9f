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

/** All that the screens of one kind share, for as long as the user is among them. */
export function useKindState<Task extends ITask>(kind: TaskKind<Task>) {
  const { store, userName, handleAnalytics } = kind.hooks.useProfile();
  const { taskCenter = {}, loadingAll } = kind.hooks.useTasks();
  const { pathname } = useLocation();
  const found = kind.source ? kind.source(taskCenter, pathname) : taskCenter[kind.code]?.tasks;
  const list = useTaskList(found as Task[] | undefined, kind, kind.defaultOrder);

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
    /** Nothing is known yet. */
    tasksLoading: loadingAll && !found?.length,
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
