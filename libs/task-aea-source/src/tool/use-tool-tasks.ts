import { type LazyFetchContext, parseRequests, useRequests } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useCallback, useEffect, useMemo, useState } from 'react';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { findToolTasks, isNegativeStock, isOpenTask } from './find-tool-tasks';

async function fetchToolTasks(context: LazyFetchContext, store: string, userAD: string) {
  const answer = await findToolTasks(context.readFrom, store, userAD);
  return parseRequests(context, answer, 'Erro ao carregar tarefas');
}

/** The tasks of the tool, by the keys of its tabs. Unlike the task center's, they aren't updated live. */
export function useToolTasks() {
  const { store, userAD, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const fetchTasks = useCallback(
    (context: LazyFetchContext) => fetchToolTasks(context, storeId ?? '', userAD ?? ''),
    [storeId, userAD],
  );
  const requests = useRequests(storeId && userAD ? fetchTasks : undefined);
  const { hasFailed, load } = requests;
  // The store is known only when the rights are. Before that, `requests.list` is empty because there is no store.
  const list = arePermissionsKnown ? requests.list : undefined;
  useEffect(() => void load(), [load]);
  const [converted, setConverted] = useState<IWholesaleAdjustment[]>([]);
  const tasks = useMemo(() => {
    const convertedHashes = new Set(converted.map(({ hash }) => hash));
    return (
      list && {
        'my-counters': list.filter(isOpenTask), // "Minhas Contagens": only the user's own were asked for
        aen: list.filter((task) => isNegativeStock(task) && !convertedHashes.has(task.hash)),
      }
    );
  }, [list, converted]);
  /** Takes products that have become tasks off the list at once, then loads the list again. */
  const removeConverted = (gone: IWholesaleAdjustment[]) => {
    setConverted((before) => [...before, ...gone]);
    if (gone.length) void load();
  };
  return { tasks, hasFailed, load, removeConverted };
}
