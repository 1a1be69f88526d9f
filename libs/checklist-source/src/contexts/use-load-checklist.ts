import { useQuery } from '@tanstack/react-query';
import { loadChecklist } from '../sync/load-checklist';
import { ALWAYS, CHECKLIST_QUERY } from './query-settings';
import { useExecuter } from './use-executer';

/** One checklist to answer: the device's copy while it holds answers that wait, else the service's. */
export function useLoadChecklist(id: string) {
  const executer = useExecuter();
  const { data, isFetched, isFetching, refetch } = useQuery({
    ...ALWAYS,
    queryKey: [CHECKLIST_QUERY, id],
    queryFn: () => loadChecklist(id, executer),
    // That is known a moment after the start; before, a checklist that only the service has would seem lost.
    enabled: executer.isConnected !== undefined,
  });
  return {
    data: data ?? undefined,
    /** Neither the service nor the device has it for today. */
    isMissing: !data && isFetched && !isFetching,
    /** Always begins anew: a run that is under way knows nothing of an answer that was saved since. */
    refetch,
  };
}
