import { useAutoRefresh } from '@mobile/feature-kit';
import { useQuery } from '@tanstack/react-query';
import type { Daily } from '../daily';
import { getStoredChecklist, isOver, loadChecklist } from '../sync/load-checklist';
import { CHECKLIST_QUERY, RUN_OFFLINE, showStoredFirst } from './query-settings';
import { useExecuter } from './use-executer';

interface Loaded {
  checklist: Daily | null;
  /** The checklist's day has ended. The device still has it. */
  isOver: boolean;
}

/**
 * One checklist to answer. The device's copy is there at once; the service's takes its place, unless the device has
 * answers that weren't sent yet.
 */
export function useLoadChecklist(id: string) {
  const executer = useExecuter();
  const { data, isFetched, isFetching, refetch } = useQuery({
    ...RUN_OFFLINE,
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: `Provider` loads again for another `executer`
    queryKey: [CHECKLIST_QUERY, id],
    async queryFn(context): Promise<Loaded> {
      await showStoredFirst(context, async () => {
        const checklist = await getStoredChecklist(id);
        return checklist ? { checklist, isOver: false } : undefined;
      });
      const checklist = await loadChecklist(id, executer);
      return { checklist, isOver: !checklist && (await isOver(id)) };
    },
    // Right after its start, the app doesn't know whether it is online: a checklist that only the service has would
    // seem lost.
    enabled: executer.isConnected !== undefined,
  });
  // A page left open over night must find out that the checklist's day has ended.
  useAutoRefresh(refetch);
  return {
    data: data?.checklist ?? undefined,
    /** Until the service answers, `data` is what was known before. */
    isFetching,
    /** Neither the service nor the device has it for today. */
    isMissing: !data?.checklist && isFetched && !isFetching,
    /** The checklist's day has ended. */
    isOver: data?.isOver ?? false,
    /** Ends a load under way and begins another: the first would miss an answer that was saved since. */
    refetch,
  };
}
