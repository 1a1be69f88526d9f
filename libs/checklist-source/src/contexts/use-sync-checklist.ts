import { useProfile } from '@mobile/my-profile-source';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useContext } from 'react';
import { uploadAnswers } from '../sync/upload-answers';
import { ALWAYS, JOIN } from './query-settings';
import { ChecklistContext } from './use-checklist';

/** The upload of what waits on the device. Without a pace it only runs when it is told to. */
export function useSyncChecklist(
  pace: { enabled: boolean; refetchInterval?: number } = { enabled: false },
) {
  const state = useContext(ChecklistContext);
  const { isConnected } = useProfile();
  const { refetch } = useQuery({
    ...ALWAYS,
    queryKey: ['syncChecklist'],
    queryFn: () => uploadAnswers(state, isConnected),
    refetchIntervalInBackground: true,
    ...pace,
  });
  return { refetch: useCallback(() => refetch(JOIN), [refetch]) };
}
