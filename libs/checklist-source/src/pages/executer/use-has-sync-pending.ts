import { useEffect, useState } from 'react';
import { dbDaily } from '../../clients/databases';
import { useChecklist } from '../../contexts/use-checklist';
import type { Daily } from '../../daily';

const PACE = 5000;

/** Whether answers to the checklist wait on the device; nothing before that was looked at. */
export function useHasSyncPending(checklist?: Daily): boolean | undefined {
  const { isSynchronizing } = useChecklist();
  const [hasSyncPending, setHasSyncPending] = useState<boolean>();
  useEffect(() => {
    if (!checklist) return;
    // Looked at anew as soon as an upload has ended.
    void isSynchronizing;
    const look = () =>
      dbDaily
        .findUnsent()
        .then((ids) => setHasSyncPending(ids.includes(checklist._id)), console.error);
    void look();
    const timer = setInterval(look, PACE);
    return () => clearInterval(timer);
  }, [checklist, isSynchronizing]);
  return hasSyncPending;
}
