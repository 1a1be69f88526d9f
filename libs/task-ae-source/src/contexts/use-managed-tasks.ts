import { useLazyFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { findTasksOfPeriod } from '../period/find-tasks-of-period';
import { getPeriod } from '../period/get-period';
import type { IStockAdjustment } from '../stock-adjustment';

/** The adjustments that the management view lists, and the days that they are from. */
export function useManagedTasks(isViewOpen: boolean) {
  const { store, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const [days, setDays] = useState(() => getPeriod());
  const [tasks, setTasks] = useState<IStockAdjustment[]>();
  const [hasFailed, setFailed] = useState(false);
  const [loadingDays, setLoadingDays] = useState<string[]>();

  /**
   * Loads the adjustments of other days. If that fails, the former days and tasks come back. A refresh (`isBackground`)
   * is for the days in sight.
   */
  const fetchDays = useLazyFetch(async (context, storeId: string, newDays: string[]) => {
    if (!context.isBackground) {
      setLoadingDays(newDays);
      setFailed(false);
    }
    const tasks = await findTasksOfPeriod(context, storeId, newDays);
    if (!context.isLatest()) return;
    // `useLazyFetch` tries a refresh again. Of other failures, `findTasksOfPeriod` has told the user.
    if (context.isBackground && !tasks) throw new Error('The tasks could not be refreshed');
    setLoadingDays(undefined);
    setFailed(!tasks);
    if (!tasks) {
      // From now on, the days in sight are refreshed again, and not those that failed.
      fetchDays.keepFresh(storeId, days);
      return;
    }
    setDays(newDays);
    setTasks(tasks);
  });
  // `fetchDays` always stays the same function.
  const selectDays = useCallback(
    async (days: string[]) => (storeId ? fetchDays(storeId, days) : setDays(days)),
    [storeId, fetchDays],
  );
  const load = useCallback(() => selectDays(days), [selectDays, days]);
  // Another store is chosen elsewhere: these pages begin anew.
  const needsFirstLoad = isViewOpen && !tasks;
  useEffect(() => {
    if (needsFirstLoad) void load();
  }, [needsFirstLoad, load]);

  // Without a store there are no tasks to wait for. Whether there is one is known once the rights are.
  const isFirstLoading = needsFirstLoad && Boolean(storeId || !arePermissionsKnown);
  const isMissing = isFirstLoading || loadingDays !== undefined;
  const missing: MissingTasks | undefined = useMemo(
    () => (isMissing ? { areLoading: !hasFailed, load } : undefined),
    [isMissing, hasFailed, load],
  );
  return {
    tasks: loadingDays ? undefined : tasks,
    setTasks,
    missing,
    /** The first and the last day, as ISO texts. */
    days: loadingDays ?? days,
    selectDays,
  };
}
