import type { ITaskHistory, TaskAction, TaskRole } from '@mobile/ondra-br-common-components';
import { formatStoreTime } from '@mobile/platform';
import type { Column } from './column';

const ROLES: Partial<Record<TaskRole, string>> = {
  ASSISTANT_TOMA: 'Assistente Toma',
  ASSISTANT_APPROVE: 'Assistente Aprova',
  CHECKER: 'Conferente',
  MANAGER: 'Gerente',
  PREVENTION: 'Prevenção',
  SYSTEM: 'Sistema',
  USER: 'Liderança',
};

const ACTIONS: Partial<Record<TaskAction, string>> = {
  APPROVED: 'Aprovou',
  COUNTED: 'Efetuou contagem',
  CREATED: 'Criou o alerta',
  DISCARTED: 'Excluiu',
  REJECTED: 'Rejeitou',
  RETURNED: 'Pediu auditoria',
  STARTED: 'Atribuiu ao conferente',
};

/** What was done to a task: the report has it in rows below that of the task. */
export const ENTRY_COLUMNS: Column<ITaskHistory>[] = [
  { title: 'Hora', value: ({ date_action }) => formatStoreTime(date_action).time },
  {
    title: 'Usuário',
    value: ({ username_action }) => username_action,
    fallback: 'Não informado',
  },
  { title: 'Perfil', value: ({ type_user_action }) => ROLES[type_user_action] },
  { title: 'Ação', value: ({ type_action }) => ACTIONS[type_action] },
  {
    title: 'Contagem Salão',
    value: ({ count_sales_hall }) => count_sales_hall,
    fallback: 'Não houve contagem',
  },
  {
    title: 'Contagem Depósito',
    value: ({ count_deposit }) => count_deposit,
    fallback: 'Não houve contagem',
  },
  { title: 'Justificativa', value: ({ justification_action }) => justification_action },
];
