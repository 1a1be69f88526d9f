import { useRouteState } from '@mobile/feature-kit';
import type { MissingTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { findPeriod } from '../period/find-period';
import type { IStockAdjustment } from '../stock-adjustment';

/**
 * What the management view is about. The home hands over what it has found; where nobody did, as the browser has loaded
 * the page anew, the view looks for itself.
 */
export function useManagedTasks(isOpen: boolean, days: string[], storeId?: string) {
  const handed = useRouteState<IStockAdjustment[]>();
  const [found, setTasks] = useState<IStockAdjustment[]>();
  const [areComing, setComing] = useState(true);
  const isHanded = Array.isArray(handed);
  if (isOpen && !found && isHanded) setTasks(handed);

  const load = useCallback(async () => {
    if (!storeId) return setTasks([]);
    setComing(true);
    const tasks = await findPeriod(storeId, days);
    if (tasks) setTasks(tasks);
    setComing(false);
  }, [storeId, days]);
  const isLost = isOpen && !found && !isHanded;
  useEffect(() => {
    if (isLost) void load();
  }, [isLost, load]);

  const missing: MissingTasks | undefined = useMemo(
    () => (isLost ? { areComing, load } : undefined),
    [isLost, areComing, load],
  );
  return { found, setTasks, missing };
}
