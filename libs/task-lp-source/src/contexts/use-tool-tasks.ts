import { useTasks } from '@mobile/task-center-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useState } from 'react';

/**
 * The clearance tasks together with what may still become one. Those come only when they are asked for, and go whenever
 * the tasks are loaded anew.
 */
export function useToolTasks() {
  const { taskCenter, tasksMissing, loadingAll, fetchLPTool } = useTasks();
  const [state, setState] = useState<'coming' | 'known' | 'failed'>('coming');
  const load = useCallback(async () => {
    setState('coming');
    setState((await fetchLPTool()) ? 'known' : 'failed');
  }, [fetchLPTool]);

  const areTasksThere = !tasksMissing && !loadingAll;
  useEffect(() => {
    if (areTasksThere) void load();
  }, [areTasksThere, load]);

  const tasks = taskCenter.lp?.tasks;
  const tools = taskCenter['lp-tools']?.tasks;
  return useMemo(() => {
    const all = [...(tasks ?? []), ...(tools ?? [])];
    const missing: MissingTasks | undefined =
      state === 'known' || all.length > 0 ? undefined : { areComing: state === 'coming', load };
    return { taskCenter: { lp: { tasks: all } }, tasksMissing: tasksMissing ?? missing };
  }, [tasks, tools, tasksMissing, state, load]);
}
