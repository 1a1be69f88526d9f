import { visibleEntries } from '@mobile/feature-kit';
import { XBody, XPage, XVSpace } from '@team_tovi/kelpa';
import { useTasks } from '../contexts/use-tasks';
import { CenterHeader } from './CenterHeader';
import { itemCount } from './item-count';
import { TaskCards } from './TaskCards';
import { TASK_CARDS } from './task-cards';
import { useCardFacts } from './use-card-facts';

/** The store's work, a card for each kind of task. */
export function TaskCenter() {
  const facts = useCardFacts();
  const { pending } = useTasks().summary.task;
  return (
    <XPage>
      <CenterHeader
        title="Central de Tarefas"
        pending={pending ? itemCount(pending) : 'Nenhum item'}
      />
      <XBody>
        <TaskCards cards={visibleEntries(TASK_CARDS, facts)} facts={facts} />
        <XVSpace size="s" />
      </XBody>
    </XPage>
  );
}
