import { useTasks } from '@mobile/task-center-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

/**
 * The clearance tasks, together with the products that may still go on clearance. The task center loads these products
 * only when it is asked for them. So it is asked when the list opens, and each time that the tasks were loaded anew.
 */
export function useToolTasks() {
  const { taskCenter, tasksMissing, loadingAll, fetchLPTool } = useTasks();
  /** How far the products are. */
  const [state, setState] = useState<'coming' | 'known' | 'failed'>('coming');
  const ask = useCallback(
    async (isBackground: boolean) => {
      // What was known stays in sight meanwhile.
      setState((before) => (before === 'known' ? before : 'coming'));
      const outcome = (await fetchLPTool(isBackground)) ? 'known' : 'failed';
      setState((before) => (isBackground && before === 'known' ? before : outcome));
    },
    [fetchLPTool],
  );
  const load = useCallback(() => ask(false), [ask]);

  const areTasksThere = !tasksMissing && !loadingAll;
  const wereAsked = useRef(false);
  useEffect(() => {
    if (!areTasksThere) return;
    void ask(wereAsked.current);
    wereAsked.current = true;
  }, [areTasksThere, ask]);

  const tasks = taskCenter.lp?.tasks;
  const products = taskCenter['lp-tools']?.tasks;
  return useMemo(() => {
    const all = [...(tasks ?? []), ...(products ?? [])];
    const missing: MissingTasks | undefined =
      state === 'known' || all.length > 0 ? undefined : { areLoading: state === 'coming', load };
    return { taskCenter: { lp: { tasks: all } }, tasksMissing: tasksMissing ?? missing };
  }, [tasks, products, tasksMissing, state, load]);
}
