import { useRenewal } from '@mobile/feature-kit';
import { useQuery } from '@tanstack/react-query';
import type { Daily } from '../daily';
import { isOver, keptChecklist, loadChecklist } from '../sync/load-checklist';
import { ALWAYS, CHECKLIST_QUERY, showFirst } from './query-settings';
import { useExecuter } from './use-executer';

interface Loaded {
  checklist: Daily | null;
  isOver: boolean;
  /** What the device had before the service was asked. */
  isKept?: boolean;
}

/** One checklist to answer: the device's copy while it holds answers that wait, else the service's. */
export function useLoadChecklist(id: string) {
  const executer = useExecuter();
  const { data, isFetched, isFetching, refetch } = useQuery({
    ...ALWAYS,
    queryKey: [CHECKLIST_QUERY, id],
    async queryFn(context): Promise<Loaded> {
      await showFirst(context, async () => {
        const checklist = await keptChecklist(id);
        return checklist ? { checklist, isOver: false, isKept: true } : undefined;
      });
      const checklist = await loadChecklist(id, executer);
      return { checklist, isOver: !checklist && (await isOver(id)) };
    },
    // That is known a moment after the start; before, a checklist that only the service has would seem lost.
    enabled: executer.isConnected !== undefined,
  });
  // On the next morning it is over, on a page that was left open as well.
  useRenewal(refetch);
  return {
    data: data?.checklist ?? undefined,
    /** The service is still being asked for it. */
    isKept: data?.isKept ?? false,
    /** Neither the service nor the device has it for today. */
    isMissing: !data?.checklist && isFetched && !isFetching,
    /** Its day has ended. */
    isOver: data?.isOver ?? false,
    /** Always begins anew: a run that is under way knows nothing of an answer that was saved since. */
    refetch,
  };
}
