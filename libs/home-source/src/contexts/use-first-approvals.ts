import { useIsOnTop } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useEffect } from 'react';
import { useApproval } from '../neighbours';

/** Milliseconds that the approvals wait for the tasks. On a line that hangs, the tasks take a minute to fail. */
const PATIENCE = 5000;

/** Milliseconds until services that have failed are asked again. */
const RETRY_AFTER = 60_000;

/**
 * Has the approvals counted before the user opens their center, since they are part of the day's work. That happens
 * after each start and on each new day, as soon as there is a line. The tasks are loaded first, so that both don't
 * share a weak line. Services that fail are asked again, or the number would be too small for the rest of the day.
 */
export function useFirstApprovals(haveTasksCome: boolean): void {
  const { userAD, isConnected, hasPermByName } = useProfile();
  const { hasUnasked, fetchUnasked, failed, fetchFailed } = useApproval();
  const isApprover = hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  const mayAsk = isConnected === true && isApprover;
  const isDue = mayAsk && hasUnasked;
  // Not while the approvals' own page is open: there the user has a button for it.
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
