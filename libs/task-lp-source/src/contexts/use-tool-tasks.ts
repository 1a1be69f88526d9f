import { within } from '@mobile/feature-kit';
import { useTasks } from '@mobile/task-center-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

/** Seconds for which the list waits for the products. After that it shows the tasks alone, if there are any. */
const PATIENCE = 5;

/**
 * The clearance tasks, together with the products that may still go on clearance. The task center loads these products
 * only when it is asked for them. So it is asked when the list opens, and each time that the tasks were loaded anew.
 */
export function useToolTasks() {
  const { taskCenter, tasksMissing, loadingAll, fetchLPTool } = useTasks();
  /** How far the products are. */
  const [state, setState] = useState<'coming' | 'late' | 'known' | 'failed'>('coming');
  const ask = useCallback(
    async (isRenewal: boolean) => {
      // What was known stays in sight meanwhile.
      setState((before) => (before === 'known' ? before : 'coming'));
      const answer = fetchLPTool(isRenewal);
      within(PATIENCE, answer).catch(() => setState((it) => (it === 'coming' ? 'late' : it)));
      const outcome = (await answer) ? 'known' : 'failed';
      setState((before) => (isRenewal && before === 'known' ? before : outcome));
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
    // The list waits a while for all its rows: later ones would push others down, under the user's finger.
    const isThere = state === 'known' || (state !== 'coming' && all.length > 0);
    const missing: MissingTasks | undefined = isThere
      ? undefined
      : { areComing: state !== 'failed', load };
    return { taskCenter: { lp: { tasks: all } }, tasksMissing: tasksMissing ?? missing };
  }, [tasks, products, tasksMissing, state, load]);
}
