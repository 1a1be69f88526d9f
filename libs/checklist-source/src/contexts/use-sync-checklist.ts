import { useProfile } from '@mobile/my-profile-source';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useContext } from 'react';
import { uploadAnswers } from '../sync/upload-answers';
import { ALWAYS, CHECKLIST_QUERY, JOIN_LOAD_UNDER_WAY } from './query-settings';
import { ChecklistContext } from './use-checklist';

/** Sends the answers that wait on the device: at the given pace, and whenever `refetch` is called. */
export function useSyncChecklist(
  pace: { enabled: boolean; refetchInterval?: number } = { enabled: false },
) {
  const state = useContext(ChecklistContext);
  const queryClient = useQueryClient();
  const { isConnected } = useProfile();
  const { refetch } = useQuery({
    ...ALWAYS,
    queryKey: ['syncChecklist'],
    async queryFn() {
      const hasSent = await uploadAnswers(state, isConnected);
      // Sending also brings the answers of colleagues: open pages must show them.
      if (hasSent) void queryClient.invalidateQueries({ queryKey: [CHECKLIST_QUERY] });
      return null;
    },
    refetchIntervalInBackground: true,
    ...pace,
  });
  return { refetch: useCallback(() => refetch(JOIN_LOAD_UNDER_WAY), [refetch]) };
}
