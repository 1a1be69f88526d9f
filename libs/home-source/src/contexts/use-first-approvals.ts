import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useEffect } from 'react';
import { useApproval } from '../neighbours';

/**
 * The day's work holds what waits for the user's approval before they look for it: asked for after each start and on
 * each new day, once there is a line. The tasks come first: they have it to themselves.
 */
export function useFirstApprovals(haveTasksCome: boolean): void {
  const { userAD, isConnected, hasPermByName } = useProfile();
  const { hasUnasked, fetchUnasked } = useApproval();
  const isApprover = hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  const isDue = isConnected && haveTasksCome && hasUnasked && isApprover;
  useEffect(() => {
    if (isDue) void fetchUnasked(userAD);
  }, [isDue, fetchUnasked, userAD]);
}
