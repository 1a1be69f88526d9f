import { useRenewal } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { createApprovalCenter } from './create-approval-center';
import { ApprovalContext } from './use-approval';

/** Counts what waits for approval, for as long as somebody is signed in. */
export function Provider({ children }: { children: ReactNode }) {
  const { userAD, isConnected, store, findUserProfile, hasPermByName, ...profile } = useProfile();
  const { areRightsKnown } = profile;
  const { taskCenter, tasksMissing } = useTasks();
  const facts = useMemo(
    () => ({ store, areRightsKnown, findUserProfile, hasPermByName, taskCenter, tasksMissing }),
    [store, areRightsKnown, findUserProfile, hasPermByName, taskCenter, tasksMissing],
  );
  const [center] = useState(() => createApprovalCenter(facts));
  useEffect(() => center.enter(facts), [center, facts]);
  useRenewal(center.renew, 'once a day');
  useEffect(() => {
    // Once the phone is connected again, the kinds that could not be loaded get another try.
    if (isConnected) void center.state.get().fetchFailed(userAD);
  }, [center, isConnected, userAD]);
  return <ApprovalContext value={center.state}>{children}</ApprovalContext>;
}
