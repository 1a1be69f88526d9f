import type { ITaskHistory, TaskRole } from '@mobile/ondra-br-common-components';

type Labels = Partial<Record<TaskRole, string>>;

const ROLES: Labels = {
  CHECKER: 'Conferente',
  PREVENTION: 'Prevenção de Perdas',
  MANAGER: 'Gerente de Loja',
  ASSISTANT_TOMA: 'Gestão de Inventário',
  ASSISTANT_APPROVE: 'Gestão de Inventário',
  USER: 'Liderança',
};

const ACTIONS: Labels = {
  CHECKER: 'Conferido por',
  PREVENTION: 'Revisor Prevenção',
  ASSISTANT_TOMA: '1º Aprovador Inventário',
  ASSISTANT_APPROVE: '2º Aprovador Inventário',
  SYSTEM: 'Sistema',
};

/** The role in which somebody acted. */
export const findUserType = (entry?: Pick<ITaskHistory, 'type_user_action'>): string =>
  (entry && ROLES[entry.type_user_action]) ?? '';

/** What stands before the name of who acted. */
export const findActionType = (
  entry: Pick<ITaskHistory, 'type_user_action' | 'type_action'>,
): string =>
  entry.type_action === 'STARTED'
    ? 'Criado por'
    : (ACTIONS[entry.type_user_action] ?? 'Aprovador Loja');
