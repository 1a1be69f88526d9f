import { visibleEntries } from '@mobile/feature-kit';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { EmptyList, useRefreshListsOnOpen } from '@mobile/task-kind';
import { XBody, XPage, XVSpace } from '@team_tovi/kelpa';
import { useTasks } from '../contexts/use-tasks';
import { CenterHeader } from './CenterHeader';
import { formatItemCount } from './format-item-count';
import { TaskCards } from './TaskCards';
import { TASK_CARDS } from './task-cards';
import { useCardFacts } from './use-card-facts';

/** The store's work, a card for each kind of task. */
export function TaskCenter() {
  const facts = useCardFacts();
  const { summary, tasksMissing } = useTasks();
  useRefreshListsOnOpen();
  // The right may go while the page is open.
  const mayDoTasks = facts.hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
  const { pending } = summary.task;
  const count = pending ? formatItemCount(pending) : 'Nenhum item';
  return (
    <XPage>
      <CenterHeader title="Central de Tarefas" pending={tasksMissing ? undefined : count} />
      {tasksMissing || !mayDoTasks ? (
        <EmptyList missing={tasksMissing} />
      ) : (
        <XBody>
          <TaskCards cards={visibleEntries(TASK_CARDS, facts)} facts={facts} />
          <XVSpace size="s" />
        </XBody>
      )}
    </XPage>
  );
}
