import { useIsOnTop } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useEffect } from 'react';
import { useApproval } from '../neighbours';

/** Milliseconds for the tasks: on a line that hangs, they would take a minute to fail. */
const PATIENCE = 5000;

/** Milliseconds until what could not be had is asked for again. */
const RETRY_AFTER = 60_000;

/**
 * The day's work holds what waits for the user's approval before they look for it: asked for after each start and on
 * each new day, once there is a line. The tasks come first: they have it to themselves. What doesn't come is asked for
 * again, or the figure would be too small for the rest of the day.
 */
export function useFirstApprovals(haveTasksCome: boolean): void {
  const { userAD, isConnected, hasPermByName } = useProfile();
  const { hasUnasked, fetchUnasked, failed, fetchFailed } = useApproval();
  const isApprover = hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  const mayAsk = isConnected === true && isApprover;
  const isDue = mayAsk && hasUnasked;
  // On their own page the user decides when to try again.
  const isMissing = useIsOnTop() && mayAsk && !hasUnasked && failed !== '';
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => void fetchUnasked(userAD), haveTasksCome ? 0 : PATIENCE);
    return () => clearTimeout(timer);
  }, [isDue, haveTasksCome, fetchUnasked, userAD]);

  useEffect(() => {
    if (!isMissing) return;
    const timer = setTimeout(() => void fetchFailed(userAD), RETRY_AFTER);
    return () => clearTimeout(timer);
  }, [isMissing, fetchFailed, userAD]);
}
