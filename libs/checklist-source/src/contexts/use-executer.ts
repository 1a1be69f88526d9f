import { useProfile } from '@mobile/my-profile-source';
import { useMemo } from 'react';
import type { Executer } from '../sync/executer';

/** The user as one who answers checklists; a new record only when something of it has changed. */
export function useExecuter(): Executer {
  const { storeName, isConnected, getOpenClosePermissions } = useProfile();
  const { isExecuter, isGenericExecuter } = getOpenClosePermissions();
  return useMemo(
    () => ({ storeId: storeName, isExecuter, isGenericExecuter, isConnected }),
    [storeName, isExecuter, isGenericExecuter, isConnected],
  );
}
