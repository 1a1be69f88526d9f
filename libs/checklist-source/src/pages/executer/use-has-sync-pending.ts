import { useEffect, useState } from 'react';
import { dbDaily } from '../../clients/databases';
import { useChecklist } from '../../contexts/use-checklist';
import type { Daily } from '../../daily';

/** Between two looks into the device's database. */
const POLL_INTERVAL_MS = 5000;

/** Whether answers to the checklist wait to be sent; undefined until the device has told. */
export function useHasSyncPending(checklist?: Daily): boolean | undefined {
  const { isSynchronizing } = useChecklist();
  const [lastCheck, setLastCheck] = useState<{ isPending: boolean; isSynchronizing: boolean }>();
  useEffect(() => {
    if (!checklist) return;
    const check = () =>
      dbDaily.findUnsent().then((ids) => {
        setLastCheck({ isPending: ids.includes(checklist._id), isSynchronizing });
      }, console.error);
    void check();
    const timer = setInterval(check, POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [checklist, isSynchronizing]);
  // A look from before the sending began or ended no longer counts.
  return lastCheck?.isSynchronizing === isSynchronizing ? lastCheck.isPending : undefined;
}
