import type { ITaskHistory, TaskRole } from '@mobile/ondra-br-common-components';

const ACTIONS: Partial<Record<TaskRole, string>> = {
  CHECKER: 'Conferido por',
  PREVENTION: 'Revisor Prevenção',
  ASSISTANT_TOMA: '1º Aprovador Inventário',
  ASSISTANT_APPROVE: '2º Aprovador Inventário',
  SYSTEM: 'Sistema',
};

/** What stands before the name of who acted. */
export const findActionType = ({
  type_user_action,
  type_action,
}: Pick<ITaskHistory, 'type_user_action' | 'type_action'>): string =>
  type_action === 'STARTED' ? 'Criado por' : (ACTIONS[type_user_action] ?? 'Aprovador Loja');
