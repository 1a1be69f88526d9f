import { foundRequests, type LookingUp, useRequests } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useCallback, useEffect, useMemo, useState } from 'react';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { findToolTasks, isNegativeStock, isOwnCount } from './find-tool-tasks';

async function find(look: LookingUp, store: string, userAD: string) {
  const answer = await findToolTasks(look.from, store, userAD);
  return foundRequests(look, answer, 'Erro ao carregar tarefas');
}

/** The tool's tasks come to no live list: they are as they were when the screen last asked. */
export function useToolTasks() {
  const { store, userAD, areRightsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const findOwn = useCallback(
    (look: LookingUp) => find(look, storeId ?? '', userAD ?? ''),
    [storeId, userAD],
  );
  const requests = useRequests(storeId && userAD ? findOwn : undefined);
  const { hasFailed, load } = requests;
  const list = areRightsKnown ? requests.list : undefined;
  useEffect(() => void load(), [load]);
  const [converted, setConverted] = useState<IWholesaleAdjustment[]>([]);
  const tasks = useMemo(() => {
    const gone = new Set(converted.map(({ hash }) => hash));
    return (
      list && {
        'my-counters': list.filter(isOwnCount),
        aen: list.filter((task) => isNegativeStock(task) && !gone.has(task.hash)),
      }
    );
  }, [list, converted]);
  /** What has become a task leaves the list at once; the rest is read anew afterwards. */
  const takeOut = (done: IWholesaleAdjustment[]) => {
    setConverted((before) => [...before, ...done]);
    if (done.length) void load();
  };
  return { tasks, hasFailed, load, takeOut };
}
