import { useProfile } from '@mobile/my-profile-source';
import { useMemo } from 'react';
import type { Executer } from '../sync/executer';

/** The user as one who answers checklists; a new record only when something has changed. */
export function useExecuter(): Executer {
  const { storeName: storeId, isConnected, getOpenClosePermissions } = useProfile();
  const { isExecuter, isGenericExecuter } = getOpenClosePermissions();
  return useMemo(
    () => ({ storeId, isExecuter, isGenericExecuter, isConnected }),
    [storeId, isExecuter, isGenericExecuter, isConnected],
  );
}
