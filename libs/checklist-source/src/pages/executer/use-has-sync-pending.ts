import { useEffect, useState } from 'react';
import { dbDaily } from '../../clients/databases';
import { useChecklist } from '../../contexts/use-checklist';
import type { Daily } from '../../daily';

const PACE = 5000;

/** Whether answers to the checklist wait on the device; nothing before that was looked at. */
export function useHasSyncPending(checklist?: Daily): boolean | undefined {
  const { isSynchronizing } = useChecklist();
  const [seen, setSeen] = useState<{ isPending: boolean; isSynchronizing: boolean }>();
  useEffect(() => {
    if (!checklist) return;
    const look = () =>
      dbDaily.findUnsent().then((ids) => {
        setSeen({ isPending: ids.includes(checklist._id), isSynchronizing });
      }, console.error);
    void look();
    const timer = setInterval(look, PACE);
    return () => clearInterval(timer);
  }, [checklist, isSynchronizing]);
  // What was seen while they were being sent says nothing once that has ended.
  return seen?.isSynchronizing === isSynchronizing ? seen.isPending : undefined;
}
