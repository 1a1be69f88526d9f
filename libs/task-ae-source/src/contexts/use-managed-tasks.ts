import { useLazyFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { findPeriod } from '../period/find-period';
import { wholeDays } from '../period/whole-days';
import type { IStockAdjustment } from '../stock-adjustment';

/** The adjustments that the management view lists, and the days that they are from. */
export function useManagedTasks(isOpen: boolean) {
  const { store, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const [days, setDays] = useState(() => wholeDays());
  const [found, setTasks] = useState<IStockAdjustment[]>();
  const [hasFailed, setFailed] = useState(false);
  /** The days that are being asked for. */
  const [asked, setAsked] = useState<string[]>();

  /**
   * Loads the adjustments of other days. Days and tasks change together: if the tasks can't be loaded, the former days
   * and tasks come back. In a renewal (`isBackground`) the app asks again by itself, for the days that are in sight.
   */
  const find = useLazyFetch(async (context, storeId: string, wanted: string[]) => {
    if (!context.isBackground) {
      setAsked(wanted);
      setFailed(false);
    }
    const tasks = await findPeriod(context, storeId, wanted);
    if (!context.isLatest()) return;
    if (context.isBackground && !tasks) throw new Error('The tasks could not be had anew');
    setAsked(undefined);
    setFailed(!tasks);
    if (!tasks) {
      // From now on, the days in sight are renewed again, and not those that failed.
      find.keepFresh(storeId, days);
      return;
    }
    setDays(wanted);
    setTasks(tasks);
  });
  const choose = useCallback(
    async (days: string[]) => (storeId ? find(storeId, days) : setDays(days)),
    [storeId, find],
  );
  const load = useCallback(() => choose(days), [choose, days]);
  const isFirst = isOpen && !found;
  useEffect(() => {
    if (isFirst) void load();
  }, [isFirst, load]);

  // Without a store there are no tasks to wait for.
  const isAwaited = isFirst && Boolean(storeId || !arePermissionsKnown);
  const isMissing = isAwaited || asked !== undefined;
  const missing: MissingTasks | undefined = useMemo(
    () => (isMissing ? { areLoading: !hasFailed, load } : undefined),
    [isMissing, hasFailed, load],
  );
  return {
    found: asked ? undefined : found,
    setTasks,
    missing,
    intervalReport: asked ?? days,
    setIntervalReport: choose,
  };
}
