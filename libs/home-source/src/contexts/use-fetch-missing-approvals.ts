import { useAutoRefresh } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useEffect, useRef } from 'react';
import { useApproval } from '../other-modules';

/** Milliseconds that the approvals wait for the tasks. On a connection that hangs, the tasks take a minute to fail. */
const TASKS_TIMEOUT_MS = 5000;
/**
 * The least pause between two tries with services that have failed. A refused token has the rights checked, which leads
 * to the next try: without a pause this would never end.
 */
const RETRY_DELAY_MS = 60_000;

/**
 * Fetches the approvals of which the device has no list, such as all of them after a sign-in, or those that failed
 * before this start: the home would say that none wait. The tasks are loaded first, so that both don't share a weak
 * connection.
 *
 * A failure empties the list, so `useAutoRefresh` retries once the phone is online again, or wakes.
 */
export function useFetchMissingApprovals({ areTasksLoaded }: { areTasksLoaded: boolean }): void {
  const { userAD, isConnected, hasPermByName } = useProfile();
  const { hasMissingLists, fetchMissingLists, failedTitles, retryFailed } = useApproval();
  const isApprover = hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  const shouldFetch = isConnected === true && isApprover && hasMissingLists;
  useEffect(() => {
    if (!shouldFetch) return;
    const timer = setTimeout(
      () => void fetchMissingLists(userAD),
      areTasksLoaded ? 0 : TASKS_TIMEOUT_MS,
    );
    return () => clearTimeout(timer);
  }, [shouldFetch, areTasksLoaded, fetchMissingLists, userAD]);

  const lastRetryAt = useRef(Number.NEGATIVE_INFINITY);
  useEffect(() => {
    // The next try is for a new connection: the last one may have failed with the old one, seconds ago.
    if (isConnected === false) lastRetryAt.current = Number.NEGATIVE_INFINITY;
  }, [isConnected]);
  useAutoRefresh(() => {
    const hasFailed = Boolean(failedTitles);
    if (!isApprover || !hasFailed || clock.elapsedSince(lastRetryAt.current) < RETRY_DELAY_MS)
      return;
    lastRetryAt.current = clock.now().getTime();
    void retryFailed(userAD);
  }, 'on every wake');
}
