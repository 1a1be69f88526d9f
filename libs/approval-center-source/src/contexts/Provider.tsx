import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { createApprovalCenter } from './create-approval-center';
import { ApprovalContext } from './use-approval';

/** Counts what waits for approval, for as long as somebody is signed in. */
export function Provider({ children }: { children: ReactNode }) {
  const { store, arePermissionsKnown, findUserProfile, hasPermByName } = useProfile();
  // Some kinds of approvals are tasks.
  const { taskCenter, tasksMissing } = useTasks();
  const inputs = useMemo(
    () => ({
      store,
      arePermissionsKnown,
      findUserProfile,
      hasPermByName,
      taskCenter,
      tasksMissing,
    }),
    [store, arePermissionsKnown, findUserProfile, hasPermByName, taskCenter, tasksMissing],
  );
  const [center] = useState(() => createApprovalCenter(inputs));
  useEffect(() => center.startCounting(inputs), [center, inputs]);
  return <ApprovalContext value={center.sharedState}>{children}</ApprovalContext>;
}
