import { LabelledValue, shortPersonName } from '@mobile/feature-kit';
import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { XAlert, XBox, XCollapseCard } from '@team_tovi/kelpa';

const ROLES: Record<string, string> = {
  USER: 'Conferente',
  MANAGER: 'Gerente de Loja',
  SYSTEM: 'Sistema',
};

const ALERTS: Record<string, { type: 'info' | 'error'; title: string }> = {
  COUNTED: { type: 'info', title: 'Contagem realizada' },
  RETURNED: { type: 'error', title: 'Solicitado auditoria' },
};

/** The readings and the requests for another one, latest first. Entries without a time come last. */
const getShownEntries = (history: ITaskHistory[]): ITaskHistory[] =>
  history
    .filter((entry) => entry && Object.hasOwn(ALERTS, entry.type_action))
    .sort((a, b) => ((a.date_action ?? '') < (b.date_action ?? '') ? 1 : -1));

const formatAuthorAndTime = ({ username_action, date_action }: ITaskHistory) =>
  `${shortPersonName(username_action)} - ${formatDateOrEmpty(date_action, 'HH:MM', BRASILIA_TIME)} hrs`;

/** Who has read the meter, and who has asked for another reading. */
export function MeterHistory({ history }: { history?: ITaskHistory[] | null }) {
  const entries = getShownEntries(history ?? []);
  if (entries.length === 0) return null;
  return (
    <XCollapseCard title="Histórico" defaultOpen>
      <XBox gap="m">
        {entries.map((entry) => (
          <XBox key={`${entry.date_action} ${entry.type_action}`} gap="xs">
            <LabelledValue label={ROLES[entry.type_user_action] ?? ''}>
              {formatAuthorAndTime(entry)}
            </LabelledValue>
            <XAlert icon="info-bold-filled" {...(ALERTS[entry.type_action] ?? { type: 'info' })} />
          </XBox>
        ))}
      </XBox>
    </XCollapseCard>
  );
}
