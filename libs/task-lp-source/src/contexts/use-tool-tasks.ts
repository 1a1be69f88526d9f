import { within } from '@mobile/feature-kit';
import { useTasks } from '@mobile/task-center-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

/** Seconds until the list is shown without that part, if there are tasks. */
const PATIENCE = 5;

/**
 * The clearance tasks, together with what may still become one. That part comes only when it is asked for. So it is
 * asked for when the list opens, and each time that the tasks were loaded anew.
 */
export function useToolTasks() {
  const { taskCenter, tasksMissing, loadingAll, fetchLPTool } = useTasks();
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
  const tools = taskCenter['lp-tools']?.tasks;
  return useMemo(() => {
    const all = [...(tasks ?? []), ...(tools ?? [])];
    // Rows that come later push others down, under the user's finger.
    const isThere = state === 'known' || (state !== 'coming' && all.length > 0);
    const missing: MissingTasks | undefined = isThere
      ? undefined
      : { areComing: state !== 'failed', load };
    return { taskCenter: { lp: { tasks: all } }, tasksMissing: tasksMissing ?? missing };
  }, [tasks, tools, tasksMissing, state, load]);
}
