import { useTasks } from '@mobile/task-center-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

/**
 * The clearance tasks, and the products that may still go on clearance. The task center loads those products only on
 * request: when the list opens, and each time the tasks were loaded again. The tools use this hook in place of
 * `useTasks`.
 */
export function useToolTasks() {
  const { taskCenter, tasksMissing, loadingAll, fetchLPTool } = useTasks();
  /** How far the products are. */
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const fetchProducts = useCallback(
    async ({ isBackground }: { isBackground: boolean }) => {
      // What was known stays in sight meanwhile.
      setState((before) => (before === 'loaded' ? before : 'loading'));
      const outcome = (await fetchLPTool(isBackground)) ? 'loaded' : 'failed';
      setState((before) => (isBackground && before === 'loaded' ? before : outcome));
    },
    [fetchLPTool],
  );
  const load = useCallback(() => fetchProducts({ isBackground: false }), [fetchProducts]);

  const areTasksThere = !tasksMissing && !loadingAll;
  const wereFetched = useRef(false);
  useEffect(() => {
    if (!areTasksThere) return;
    void fetchProducts({ isBackground: wereFetched.current });
    wereFetched.current = true;
  }, [areTasksThere, fetchProducts]);

  const tasks = taskCenter.lp?.tasks;
  const products = taskCenter['lp-tools']?.tasks;
  return useMemo(() => {
    const all = [...(tasks ?? []), ...(products ?? [])];
    // Without the products, the tasks show alone: `fetchLPTool` tells the user of a failure.
    const missing: MissingTasks | undefined =
      state === 'loaded' || all.length > 0 ? undefined : { areLoading: state === 'loading', load };
    return { taskCenter: { lp: { tasks: all } }, tasksMissing: tasksMissing ?? missing };
  }, [tasks, products, tasksMissing, state, load]);
}
