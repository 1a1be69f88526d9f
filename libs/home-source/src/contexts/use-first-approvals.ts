import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useEffect } from 'react';
import { useApproval } from '../neighbours';
import { useRetry } from './use-retry';

/** Milliseconds for the tasks: on a line that hangs, they would take a minute to fail. */
const PATIENCE = 5000;

/**
 * The day's work holds what waits for the user's approval before they look for it: asked for after each start and on
 * each new day, once there is a line. The tasks come first: they have it to themselves.
 */
export function useFirstApprovals(haveTasksCome: boolean): void {
  const { userAD, isConnected, hasPermByName } = useProfile();
  const { hasUnasked, fetchUnasked, failed, fetchFailed } = useApproval();
  const isApprover = hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  const mayAsk = isConnected === true && isApprover;
  const isDue = mayAsk && hasUnasked;
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => void fetchUnasked(userAD), haveTasksCome ? 0 : PATIENCE);
    return () => clearTimeout(timer);
  }, [isDue, haveTasksCome, fetchUnasked, userAD]);
  useRetry(mayAsk && !hasUnasked && failed !== '', () => fetchFailed(userAD));
}
