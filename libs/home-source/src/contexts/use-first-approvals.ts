import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useEffect } from 'react';
import { useApproval } from '../neighbours';

/**
 * The day's work of somebody who has just signed in holds what waits for their approval, before they look for it.
 * The tasks come first: they have the line to themselves.
 */
export function useFirstApprovals(haveTasksCome: boolean): void {
  const { userAD, hasPermByName } = useProfile();
  const { hasUnasked, fetchUnasked } = useApproval();
  const isDue = haveTasksCome && hasUnasked && hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  useEffect(() => {
    if (isDue) void fetchUnasked(userAD);
  }, [isDue, fetchUnasked, userAD]);
}
