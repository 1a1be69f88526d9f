import { MODULES_STATUS } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useQuery } from '@tanstack/react-query';
import { useContext, useEffect } from 'react';
import { canAnswer } from '../sync/executer';
import { getStoredSummary, loadSummary, type Summaries } from '../sync/load-summary';
import { RUN_OFFLINE, SUMMARY_QUERY, showStoredFirst } from './query-settings';
import { ChecklistContext, useChecklist } from './use-checklist';
import { useExecuter } from './use-executer';
import { useSyncChecklist } from './use-sync-checklist';

/** Between two loads of the list, and two tries to send answers. */
const SUMMARY_INTERVAL_MS = 15_000;
const UPLOAD_INTERVAL_MS = 10_000;

/** Keeps loading the store's checklists of today, for a user who answers them. */
function TodaysChecklists() {
  const state = useContext(ChecklistContext);
  const executer = useExecuter();
  const { data } = useQuery({
    ...RUN_OFFLINE,
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: `Provider` loads again for another `executer`
    queryKey: [SUMMARY_QUERY, executer.storeId, clock.todayDateString()],
    async queryFn(context): Promise<Summaries> {
      await showStoredFirst(context, async () => {
        const checklists = await getStoredSummary(executer);
        return checklists.length > 0 ? { checklists } : undefined;
      });
      return loadSummary(executer);
    },
    refetchInterval: SUMMARY_INTERVAL_MS,
  });
  useEffect(() => {
    state.set({
      dailyChecklists: data?.checklists,
      areChecklistsUnavailable: !!data?.isUnavailable,
    });
  }, [state, data]);
  // A user who may no longer answer checklists has none.
  useEffect(
    () => () => state.set({ dailyChecklists: undefined, areChecklistsUnavailable: false }),
    [state],
  );
  return null;
}

/**
 * Behind every screen, keeps the list of today's checklists up to date, and sends answers: whoever is signed in, since
 * the person who gave them may not be back for days, but not while somebody answers an activity (`isSyncDisabled`).
 */
export default function BackgroundSync() {
  const { isSyncDisabled } = useChecklist();
  const mayAnswer = canAnswer(useExecuter());
  useSyncChecklist({
    enabled: MODULES_STATUS.checklist && !isSyncDisabled,
    refetchInterval: UPLOAD_INTERVAL_MS,
  });
  return mayAnswer && <TodaysChecklists />;
}
