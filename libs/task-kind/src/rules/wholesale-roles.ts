import type { TaskRole } from '@mobile/ondra-br-common-components';

/** Who has a part in wholesale adjustments. */
export const WHOLESALE_ROLES = {
  STOCK_MANAGER: 'Gestor de Estoque Loja',
  MANAGER: 'Gerente de Loja',
  STOCK_MANAGER_ADMIN: 'Gestor de Estoque ADM',
} satisfies Partial<Record<TaskRole, string>>;
