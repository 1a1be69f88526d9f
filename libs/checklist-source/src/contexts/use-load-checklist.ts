import { useQuery } from '@tanstack/react-query';
import { isOver, loadChecklist } from '../sync/load-checklist';
import { ALWAYS, CHECKLIST_QUERY } from './query-settings';
import { useExecuter } from './use-executer';

/** One checklist to answer: the device's copy while it holds answers that wait, else the service's. */
export function useLoadChecklist(id: string) {
  const executer = useExecuter();
  const { data, isFetched, isFetching, refetch } = useQuery({
    ...ALWAYS,
    queryKey: [CHECKLIST_QUERY, id],
    async queryFn() {
      const checklist = await loadChecklist(id, executer);
      return { checklist, isOver: !checklist && (await isOver(id)) };
    },
    // That is known a moment after the start; before, a checklist that only the service has would seem lost.
    enabled: executer.isConnected !== undefined,
  });
  return {
    data: data?.checklist ?? undefined,
    /** Neither the service nor the device has it for today. */
    isMissing: !data?.checklist && isFetched && !isFetching,
    /** Its day has ended. */
    isOver: data?.isOver ?? false,
    /** Always begins anew: a run that is under way knows nothing of an answer that was saved since. */
    refetch,
  };
}
