import { useProfile } from '@mobile/my-profile-source';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { createChecklists } from './create-checklists';
import { REUSE_RUNNING_FETCH } from './query-settings';
import { ChecklistContext } from './use-checklist';
import { useComponentWhenIdle } from './use-component-when-idle';
import { useExecuter } from './use-executer';

const loadBackgroundSync = () => import('./BackgroundSync');

/** Keeps the checklists for all screens while somebody is signed in. */
export function Provider({ children }: { children: ReactNode }) {
  const queryClient = useQueryClient();
  const { store, handleAnalytics } = useProfile();
  const [state] = useState(() => createChecklists(queryClient, { store, handleAnalytics }));
  useEffect(() => state.set({ store, handleAnalytics }), [state, store, handleAnalytics]);

  const executer = useExecuter();
  const BackgroundSync = useComponentWhenIdle(loadBackgroundSync);
  useEffect(() => {
    // `executer` is a new record with another store, other rights or another connection. What any module's queries show
    // may have changed then, and nothing else loads them again.
    void executer;
    void queryClient.invalidateQueries(undefined, REUSE_RUNNING_FETCH);
  }, [queryClient, executer]);
  return (
    <ChecklistContext value={state}>
      {BackgroundSync && <BackgroundSync />}
      {children}
    </ChecklistContext>
  );
}
