import { useRouteState } from '@mobile/feature-kit';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { findPeriod } from '../period/find-period';
import { wholeDays } from '../period/whole-days';
import type { IStockAdjustment } from '../stock-adjustment';

/**
 * What the management view is about, and of which days. The home hands over what it has found; where nobody did, as the
 * browser has loaded the page anew, the view looks for itself.
 */
export function useManagedTasks(isOpen: boolean, storeId?: string) {
  const handed = useRouteState<IStockAdjustment[]>();
  const [days, setDays] = useState(() => wholeDays());
  const [found, setTasks] = useState<IStockAdjustment[]>();
  const [hasFailed, setFailed] = useState(false);
  /** The days that are being asked for. */
  const [asked, setAsked] = useState<string[]>();
  const newest = useRef(asked);
  const isHanded = Array.isArray(handed);
  if (isOpen && !found && isHanded) setTasks(handed);

  /** Days and tasks change together: where those of other days can't be had, the former ones come back. */
  const choose = useCallback(
    async (days: string[]) => {
      if (!storeId) return setDays(days);
      newest.current = days;
      setAsked(days);
      setFailed(false);
      const tasks = await findPeriod(storeId, days);
      if (newest.current !== days) return;
      setAsked(undefined);
      setFailed(!tasks);
      if (!tasks) return;
      setDays(days);
      setTasks(tasks);
    },
    [storeId],
  );
  const load = useCallback(() => choose(days), [choose, days]);
  const isLost = isOpen && !found && !isHanded;
  useEffect(() => {
    if (isLost) void load();
  }, [isLost, load]);
  // Whoever has left hears nothing more of it.
  useEffect(() => findPeriod.drop, []);

  const isMissing = isLost || asked !== undefined;
  const missing: MissingTasks | undefined = useMemo(
    () => (isMissing ? { areComing: !hasFailed, load } : undefined),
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
