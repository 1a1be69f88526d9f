import { useProfile } from '@mobile/my-profile-source';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { createChecklists } from './create-checklists';
import { JOIN_LOAD_UNDER_WAY } from './query-settings';
import { ChecklistContext } from './use-checklist';
import { useExecuter } from './use-executer';
import { useLateComponent } from './use-late-component';

const loadRoutine = () => import('./Routine');

/** Keeps the checklists for all screens, for as long as somebody is signed in. */
export function Provider({ children }: { children: ReactNode }) {
  const queryClient = useQueryClient();
  const { store, handleAnalytics } = useProfile();
  const [state] = useState(() => createChecklists(queryClient, { store, handleAnalytics }));
  useEffect(() => state.set({ store, handleAnalytics }), [state, store, handleAnalytics]);

  const executer = useExecuter();
  const Routine = useLateComponent(loadRoutine);
  useEffect(() => {
    // With another store, other rights or another line, what the queries of any module show may have changed.
    void executer;
    void queryClient.invalidateQueries(undefined, JOIN_LOAD_UNDER_WAY);
  }, [queryClient, executer]);
  return (
    <ChecklistContext value={state}>
      {Routine && <Routine />}
      {children}
    </ChecklistContext>
  );
}
