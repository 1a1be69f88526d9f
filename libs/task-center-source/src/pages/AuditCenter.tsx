import { visibleEntries } from '@mobile/feature-kit';
import { XBody, XEmptyState, XPage } from '@team_tovi/kelpa';
import { useTasks } from '../contexts/use-tasks';
import { CenterHeader } from './CenterHeader';
import { itemCount } from './item-count';
import { TaskCards } from './TaskCards';
import { AUDIT_CARDS } from './task-cards';
import { useCardFacts } from './use-card-facts';

/** What the store has to check on behalf of others. */
export function AuditCenter() {
  const facts = useCardFacts();
  const { pending } = useTasks().summary.audit;
  const cards = visibleEntries(AUDIT_CARDS, facts);
  return (
    <XPage>
      <CenterHeader title="Central de Auditorias" pending={itemCount(pending)} />
      {cards.length > 0 ? (
        <XBody>
          <TaskCards cards={cards} facts={facts} showZero />
        </XBody>
      ) : (
        <XBody isFull>
          <XEmptyState
            type="up-to-date"
            centered
            title="Você tem tudo em ordem"
            subtitle="Não há auditorias pendentes"
          />
        </XBody>
      )}
    </XPage>
  );
}
