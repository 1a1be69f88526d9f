import type { TaskRole, WorkflowStep } from '@mobile/ondra-br-common-components';

/** The role that has a wholesale adjustment in hand at each of its steps. */
export const WHOLESALE_ROLE_AT_STEP = {
  TO_STOCK_MANAGER: 'STOCK_MANAGER',
  TO_MANAGER_APPROVAL: 'MANAGER',
  TO_STOCK_MANAGER_ADMIN: 'STOCK_MANAGER_ADMIN',
} satisfies Record<WorkflowStep<'aea'>, TaskRole>;

/** The names of those roles in the history and in the summary's filter. */
export const WHOLESALE_ROLE_NAMES: Record<
  (typeof WHOLESALE_ROLE_AT_STEP)[WorkflowStep<'aea'>],
  string
> = {
  STOCK_MANAGER: 'Gestor de Estoque Loja',
  MANAGER: 'Gerente de Loja',
  STOCK_MANAGER_ADMIN: 'Gestor de Estoque ADM',
};
