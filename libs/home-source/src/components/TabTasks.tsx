import { notify, openEntry, useNavigation, usePreload, visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';
import { XBox, XCardProgress, XPullToRefresh } from '@team_tovi/kelpa';
import { useApprovalStats } from '../contexts/use-approval-stats';
import { useAreTasksKnown } from '../contexts/use-are-tasks-known';
import { useFetchMissingApprovals } from '../contexts/use-fetch-missing-approvals';
import { type TasksFacts, tasksMenu } from '../menus/tasks-menu';
import { useApproval, useChecklistCard } from '../other-modules';
import { CardSkeleton } from './CardSkeleton';
import { HomeIndicator } from './HomeIndicator';
import { SizedPlaceholder } from './SizedPlaceholder';
import { IndicatorSkeleton, TasksLoading } from './TasksLoading';

const NOT_LOADED = {};

/** The usage figures get the clicks on these cards without the store, unlike the events of `useProfile`. */
const logClick = (event: string) => void GoogleAnalytics.setLogEvent(event, 'CLICK');

/** The home's tab "Tarefas": how far the day's work has come, and the cards of the centers where it is done. */
export function TabTasks({ isActive }: { isActive: boolean }) {
  const profile = useProfile();
  const { summary, tasksMissing, handleFetch } = useTasks();
  const areTasksKnown = useAreTasksKnown();
  const { fetchAll: fetchApprovals, areListsKnown } = useApproval();
  const { checklistMenu, refetchChecklists } = useChecklistCard();
  const approvals = useApprovalStats();
  const areTasksLoading = !!tasksMissing?.areLoading;
  useFetchMissingApprovals({ areTasksLoaded: !areTasksLoading });
  const navigation = useNavigation();

  function refresh() {
    notify('loading', 'Atualizando...');
    void handleFetch();
    void refetchChecklists?.();
    void fetchApprovals(profile.userAD);
  }

  const facts: TasksFacts = {
    ...profile,
    handleAnalytics: logClick,
    // Unknown while they load, and after a failure.
    summary: areTasksKnown ? summary : { task: NOT_LOADED, audit: NOT_LOADED },
    // While some approvals are still unknown, a count may be shown, but not that none wait.
    approvals: approvals.pending || areListsKnown ? approvals : NOT_LOADED,
    fetchApprovals,
  };
  const entries = visibleEntries(tasksMenu(checklistMenu), facts);
  usePreload(entries, isActive);
  return (
    <XPullToRefresh onRefresh={refresh}>
      {profile.arePermissionsKnown ? (
        <XBox gap="m">
          {areTasksLoading ? <IndicatorSkeleton /> : <HomeIndicator />}
          {entries.map((entry) => {
            const card = (
              <XCardProgress
                key={entry.title}
                symbol={entry.picture.symbol}
                title={entry.title}
                progress={entry.progress(facts)}
                count={entry.badge?.(facts) || undefined}
                onClick={() => openEntry(entry, facts, navigation)}
              />
            );
            if (!entry.countsTasks || !areTasksLoading) return card;
            return (
              <SizedPlaceholder key={entry.title} content={card}>
                <CardSkeleton />
              </SizedPlaceholder>
            );
          })}
        </XBox>
      ) : (
        <TasksLoading />
      )}
    </XPullToRefresh>
  );
}
