import { useQuery } from '@tanstack/react-query';
import { loadChecklist } from '../sync/load-checklist';
import { ALWAYS, CHECKLIST_QUERY } from './query-settings';
import { useExecuter } from './use-executer';

/** One checklist to answer: the device's copy while it holds answers that wait, else the service's. */
export function useLoadChecklist(id: string) {
  const executer = useExecuter();
  const { data, isFetching, refetch } = useQuery({
    ...ALWAYS,
    queryKey: [CHECKLIST_QUERY, id],
    queryFn: () => loadChecklist(id, executer),
  });
  return {
    data: data ?? undefined,
    /** False while it may still come: nobody has asked for it yet, or knows whether there is a line. */
    isMissing: data === null && !isFetching && executer.isConnected !== undefined,
    /** Always begins anew: a run that is under way knows nothing of an answer that was saved since. */
    refetch,
  };
}
