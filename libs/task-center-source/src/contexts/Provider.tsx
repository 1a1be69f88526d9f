import { useAutoRefresh } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { registerTaskCenterLists, sendKeptFollowUps } from '@mobile/task-kind';
import { type ReactNode, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { createTaskCenter } from './create-task-center';
import { TasksContext } from './use-tasks';

/** Keeps the store's tasks for all screens, for as long as somebody is signed in. */
export function Provider({ children }: { children: ReactNode }) {
  const profile = useProfile();
  const { store, hasPermByName, findUserProfile, handleAnalytics } = profile;
  const { arePermissionsKnown } = profile;
  const user = useMemo(
    () => ({ store, arePermissionsKnown, hasPermByName, findUserProfile, handleAnalytics }),
    [store, arePermissionsKnown, hasPermByName, findUserProfile, handleAnalytics],
  );
  const [center] = useState(() => createTaskCenter(user));
  // Task pages read and change these lists, some as soon as they open (in an effect). A layout effect comes before
  // that.
  useLayoutEffect(() => registerTaskCenterLists(center.lists), [center]);
  useEffect(() => center.setUser(user), [center, user]);
  // With a live connection, the task service itself tells of every change.
  useAutoRefresh(center.refreshUnlessLive);
  // Follow-ups that could not be raised yet. Tried on every wake: the function itself pauses between tries.
  useAutoRefresh(() => {
    if (store) void sendKeptFollowUps(store.Loja.id);
  }, 'on every wake');
  return <TasksContext value={center.state}>{children}</TasksContext>;
}
