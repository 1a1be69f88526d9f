import { useProfile } from '@mobile/my-profile-source';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useContext } from 'react';
import { uploadAnswers } from '../sync/upload-answers';
import { CHECKLIST_QUERY, REUSE_RUNNING_FETCH, RUN_OFFLINE } from './query-settings';
import { ChecklistContext } from './use-checklist';

/** Sends the answers that wait on the device, at the given interval and at each `refetch`. */
export function useSyncChecklist(
  options: { enabled: boolean; refetchInterval?: number } = { enabled: false },
) {
  const checklists = useContext(ChecklistContext);
  const queryClient = useQueryClient();
  const { isConnected } = useProfile();
  const { refetch } = useQuery({
    ...RUN_OFFLINE, // `uploadAnswers` sees for itself whether the phone is online
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: this sends answers, and has no data
    queryKey: ['syncChecklist'],
    async queryFn() {
      const hasSent = await uploadAnswers(checklists, isConnected);
      // Sending also brings the answers of colleagues: open pages must show them.
      if (hasSent) void queryClient.invalidateQueries({ queryKey: [CHECKLIST_QUERY] });
      return null;
    },
    refetchIntervalInBackground: true,
    ...options,
  });
  return { refetch: useCallback(() => refetch(REUSE_RUNNING_FETCH), [refetch]) };
}
