import { foundRequests, useRequests, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useCallback, useEffect, useMemo } from 'react';
import { findToolTasks, isNegativeStock, isOwnCount } from './find-tool-tasks';

async function find(store: string, userAD: string) {
  const answer = await withOverlay('Carregando...', () => findToolTasks(store, userAD));
  return foundRequests(answer, 'Erro ao carregar tarefas');
}

/** The tool's tasks come to no live list: they are as they were when the screen last asked. */
export function useToolTasks() {
  const { store, userAD } = useProfile();
  const storeId = store?.Loja.id;
  const findOwn = useCallback(() => find(storeId ?? '', userAD ?? ''), [storeId, userAD]);
  const { list, hasFailed, load } = useRequests(storeId && userAD ? findOwn : undefined);
  useEffect(() => void load(), [load]);
  const tasks = useMemo(
    () => list && { 'my-counters': list.filter(isOwnCount), aen: list.filter(isNegativeStock) },
    [list],
  );
  return { tasks, hasFailed, load };
}
