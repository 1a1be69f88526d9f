import { useProfile } from '@mobile/my-profile-source';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { createTaskCenter } from './create-task-center';
import { TasksContext } from './use-tasks';

/** Keeps the store's tasks for all screens, for as long as somebody is signed in. */
export function Provider({ children }: { children: ReactNode }) {
  const { store, hasPermByName, findUserProfile, handleAnalytics } = useProfile();
  const user = useMemo(
    () => ({ store, hasPermByName, findUserProfile, handleAnalytics }),
    [store, hasPermByName, findUserProfile, handleAnalytics],
  );
  const [center] = useState(() => createTaskCenter(user));
  useEffect(() => center.enter(user), [center, user]);
  return <TasksContext value={center.state}>{children}</TasksContext>;
}
