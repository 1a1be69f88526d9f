import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';
import { XCardHomeIndicator } from '@team_tovi/kelpa';
import { useAreTasksKnown } from '../contexts/use-are-tasks-known';
import { useApproval, useChecklist, useChecklistCard } from '../other-modules';
import { dayProgress } from '../rules/day-progress';

const NOT_LOADED = { progress: 0, description: 'Ainda não carregadas' };

/** The card on top of the home: how far the user has come with tasks, checklists and approvals of the day. */
export function HomeIndicator() {
  const areTasksKnown = useAreTasksKnown();
  const { summary } = useTasks();
  const { hasPermByName } = useProfile();
  const isApprover = hasPermByName(PERMISSIONS.APPROVAL_MANAGEMENT);
  const { pending: approvals, areListsKnown } = useApproval();
  const { dailyChecklists } = useChecklist();
  // Unlike a missing `dailyChecklists`, this is false for users who have no checklists to answer.
  const { areChecklistsUnknown } = useChecklistCard();
  const day = dayProgress(summary, dailyChecklists, isApprover ? approvals : 0);
  // Before everything is loaded, the card may say that something waits, but not that nothing does.
  const areApprovalsKnown = areListsKnown || !isApprover;
  const isCertain = day.progress < 100 || (areApprovalsKnown && !areChecklistsUnknown);
  const figures = areTasksKnown && isCertain ? day : NOT_LOADED;
  return <XCardHomeIndicator title="Progresso em suas tarefas" {...figures} />;
}
