import { visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EmptyList, NothingPending, useRefreshListsOnOpen } from '@mobile/task-kind';
import { XBody, XPage } from '@team_tovi/kelpa';
import { useTasks } from '../contexts/use-tasks';
import { CenterHeader } from './CenterHeader';
import { formatItemCount } from './format-item-count';
import { TaskCards } from './TaskCards';
import { AUDIT_CARDS } from './task-cards';
import { useCardFacts } from './use-card-facts';

/** The audits: what the store has to check on behalf of others. A card for each kind. */
export function AuditCenter() {
  const facts = useCardFacts();
  const { arePermissionsKnown } = useProfile();
  const { summary, tasksMissing } = useTasks();
  useRefreshListsOnOpen();
  const count = formatItemCount(summary.audit.pending);
  const cards = visibleEntries(AUDIT_CARDS, facts);
  // Without the right to audits there is nothing to wait for.
  const missing = arePermissionsKnown && !cards.length ? undefined : tasksMissing;
  return (
    <XPage>
      <CenterHeader title="Central de Auditorias" pending={missing ? undefined : count} />
      {cards.length > 0 && !missing ? (
        <XBody>
          <TaskCards cards={cards} facts={facts} showZero />
        </XBody>
      ) : (
        <EmptyList missing={missing}>
          <NothingPending subtitle="Não há auditorias pendentes" />
        </EmptyList>
      )}
    </XPage>
  );
}
