import { notify, openEntry, useNavigation, usePreload, visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';
import { XBox, XCardProgress, XPullToRefresh } from '@team_tovi/kelpa';
import { useApprovalStats } from '../contexts/use-approval-stats';
import { useFirstApprovals } from '../contexts/use-first-approvals';
import { useIsCounted } from '../contexts/use-is-counted';
import { type TasksFacts, tasksMenu } from '../menus/tasks-menu';
import { useApproval, useTaskMenu } from '../neighbours';
import { CardSkeleton } from './CardSkeleton';
import { HomeIndicator } from './HomeIndicator';
import { Place } from './Place';
import { IndicatorSkeleton, TasksLoading } from './TasksLoading';

const NOT_COUNTED = {};

const handleAnalytics = (event: string) => void GoogleAnalytics.setLogEvent(event, 'CLICK');

/** The home's tab "Tarefas": how far the day's work has come, and the cards of the centers where it is done. */
export function TabTasks({ isActive }: { isActive: boolean }) {
  const profile = useProfile();
  const { summary, tasksMissing, handleFetch } = useTasks();
  const isCounted = useIsCounted();
  const { fetchAll, isKnown } = useApproval();
  const { checklistMenu, refetchChecklists } = useTaskMenu();
  const approvals = useApprovalStats();
  const areTasksLoading = !!tasksMissing?.areLoading;
  useFirstApprovals(!areTasksLoading);
  const navigation = useNavigation();

  function refresh() {
    notify('loading', 'Atualizando...');
    void handleFetch();
    void refetchChecklists?.();
    void fetchAll(profile.userAD);
  }

  const facts: TasksFacts = {
    ...profile,
    handleAnalytics,
    summary: isCounted ? summary : { task: NOT_COUNTED, audit: NOT_COUNTED },
    approvals: approvals.pending || isKnown ? approvals : NOT_COUNTED,
    fetchAll,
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
            if (!entry.isOfTasks || !areTasksLoading) return card;
            return (
              <Place key={entry.title} of={card}>
                <CardSkeleton />
              </Place>
            );
          })}
        </XBox>
      ) : (
        <TasksLoading />
      )}
    </XPullToRefresh>
  );
}
