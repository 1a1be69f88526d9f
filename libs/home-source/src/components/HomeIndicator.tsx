import { useTasks } from '@mobile/task-center-source';
import { XCardHomeIndicator } from '@team_tovi/kelpa';
import { useIsCounted } from '../contexts/use-is-counted';
import { useApproval, useChecklist } from '../neighbours';
import { dayProgress } from '../rules/day-progress';

const STILL_COUNTING = { progress: 0, description: 'Atualizando...' };

/** The whole day's work in one figure. */
export function HomeIndicator() {
  const isCounted = useIsCounted();
  const { summary } = useTasks();
  const { pending: approvals } = useApproval();
  const { dailyChecklists } = useChecklist();
  const figures = isCounted ? dayProgress(summary, dailyChecklists, approvals) : STILL_COUNTING;
  return <XCardHomeIndicator title="Progresso em suas tarefas" {...figures} />;
}
