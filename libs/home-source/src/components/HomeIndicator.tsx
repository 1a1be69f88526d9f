import { useTasks } from '@mobile/task-center-source';
import { XCardHomeIndicator } from '@team_tovi/kelpa';
import { useIsCounted } from '../contexts/use-is-counted';
import { useApproval, useChecklist } from '../neighbours';
import { dayProgress } from '../rules/day-progress';

const NOT_COUNTED = { progress: 0, description: 'Tarefas ainda não carregadas' };

/** The whole day's work in one figure. */
export function HomeIndicator() {
  const isCounted = useIsCounted();
  const { summary } = useTasks();
  const { pending: approvals } = useApproval();
  const { dailyChecklists } = useChecklist();
  const figures = isCounted ? dayProgress(summary, dailyChecklists, approvals) : NOT_COUNTED;
  return <XCardHomeIndicator title="Progresso em suas tarefas" {...figures} />;
}
