import { MODULES_STATUS } from '@mobile/ondra-br-common-components';
import { useQuery } from '@tanstack/react-query';
import { useContext, useEffect } from 'react';
import { loadSummary } from '../sync/load-summary';
import { ALWAYS, SUMMARY_QUERY } from './query-settings';
import { ChecklistContext, useChecklist } from './use-checklist';
import { useExecuter } from './use-executer';
import { useSyncChecklist } from './use-sync-checklist';

const SUMMARY_PACE = 15_000;
const UPLOAD_PACE = 10_000;

/** What goes on behind every screen of somebody who answers checklists: the list is kept fresh, answers are sent. */
export default function Routine() {
  const state = useContext(ChecklistContext);
  const { isSyncDisabled } = useChecklist();
  const executer = useExecuter();

  const { data } = useQuery({
    ...ALWAYS,
    queryKey: [SUMMARY_QUERY, executer.storeId],
    queryFn: () => loadSummary(executer),
    refetchInterval: SUMMARY_PACE,
  });
  useEffect(() => {
    state.set({ dailyChecklists: data?.checklists, areChecklistsMissing: !!data?.isMissing });
  }, [state, data]);
  // Who may no longer answer them has none.
  useEffect(
    () => () => state.set({ dailyChecklists: undefined, areChecklistsMissing: false }),
    [state],
  );

  useSyncChecklist({
    enabled: MODULES_STATUS.checklist && !isSyncDisabled,
    refetchInterval: UPLOAD_PACE,
  });
  return null;
}
