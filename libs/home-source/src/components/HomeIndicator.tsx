import { useTasks } from '@mobile/task-center-source';
import { XCardHomeIndicator } from '@team_tovi/kelpa';
import { useApproval, useChecklist } from '../neighbours';
import { dayProgress } from '../rules/day-progress';

/** The whole day's work in one figure. */
export function HomeIndicator() {
  const { summary } = useTasks();
  const { pending: approvals } = useApproval();
  const { dailyChecklists } = useChecklist();
  return (
    <XCardHomeIndicator
      title="Progresso em suas tarefas"
      {...dayProgress(summary, dailyChecklists, approvals)}
    />
  );
}
