import type { ITaskHistory, TaskAction, TaskRole } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { countedText, FactLines, totalOf, WHOLESALE_ROLE_NAMES } from '@mobile/task-kind';
import { XAlert, XBox, XText } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getPlaceName } from '../workflow/count';

const ROLES: Partial<Record<TaskRole, string>> = WHOLESALE_ROLE_NAMES;

/** All other entries read "Criado". */
const ACTIONS: Partial<Record<TaskAction, string>> = {
  APPROVED: 'Aprovado',
  AUTO_APPROVED: 'Auto Aprovado',
  AUTO_COMPLETED: 'Auto Finalizado',
  COUNTED: 'Contado',
  JUSTIFIED: 'Justificado',
  REJECTED: 'Rejeitado',
  DISCARTED: 'Descartado',
  RETURNED: 'Solicitou Recontagem',
};

const REFUSAL_ACTIONS: (TaskAction | undefined)[] = ['REJECTED', 'RETURNED', 'DISCARTED'];

interface TaskAEAInfoProps {
  /** Without a date, the entry is about to be sent. */
  entry: Partial<ITaskHistory>;
  /** Gives the unit of the counts. */
  task: IWholesaleAdjustment;
}

/** "02/03/2026 às 10:15hrs". `formatDateOrEmpty` puts a dot where the "às" belongs. */
function formatActionTime(date?: string): string | undefined {
  const text = formatDateOrEmpty(date, 'DD/MM/YYYY HH:MM', BRASILIA_TIME);
  return text ? `${text.replace('∙', 'às')}hrs` : undefined;
}

/** One entry of a task's history. */
export function TaskAEAInfo({ entry, task }: TaskAEAInfoProps) {
  const { type_user_action, type_action, date_action, place } = entry;
  const { count_sales_hall: hall, count_deposit: deposit, justification_action: text } = entry;
  const isOfStockManager = type_user_action === 'STOCK_MANAGER';
  const formatAmount = (count: number | null) => countedText(count ?? 0, task);
  return (
    <XBox gap="s">
      <XBox orientation="horizontal" horizontalAlign="between" gap="m">
        <XText weight="bold">{ROLES[type_user_action ?? 'SYSTEM'] ?? 'Sistema'}</XText>
        {date_action && (
          <XText textAlign="right">{ACTIONS[type_action ?? 'STARTED'] ?? 'Criado'}</XText>
        )}
      </XBox>
      <FactLines
        facts={[
          { label: 'Data', value: formatActionTime(date_action) },
          { label: 'Usuário', value: entry.username_action || undefined },
          { label: 'Local', value: place ? getPlaceName(place) : undefined },
          { label: 'Operação', value: entry.operation || undefined },
          ...(hall === undefined || deposit === undefined
            ? []
            : [
                { label: 'Salão de vendas', value: formatAmount(hall) },
                { label: 'Depósito', value: formatAmount(deposit) },
                { label: 'Contagem total', value: formatAmount(totalOf(hall, deposit)) },
              ]),
          // The stock manager picks a motive from a list. The others' reasons and comments stand out below.
          { label: 'Motivo', value: (isOfStockManager && text) || undefined },
        ]}
      />
      {!isOfStockManager && text && (
        <XAlert
          type={REFUSAL_ACTIONS.includes(type_action) ? 'error' : 'info'}
          icon="info-bold-filled"
          title={text}
        />
      )}
    </XBox>
  );
}
