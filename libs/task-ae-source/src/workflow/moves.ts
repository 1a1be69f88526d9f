import type { IStockRoles } from '@mobile/my-profile-source';
import type { TaskAction, TaskRole, TaskStep } from '@mobile/ondra-br-common-components';

/** One way in which an adjustment goes from one pair of hands to the next. */
interface Move {
  /** Who may make the move: users who have this role in stock adjustments. */
  requiredRole: keyof IStockRoles;
  from: TaskStep;
  to: TaskStep;
  /** The role that the history names. If missing, it is the one that gives the user the right. */
  historyRole?: TaskRole;
  action: TaskAction;
  /** The product is to be counted anew. */
  resetsCount?: boolean;
  /** If the move ends the task: the state that it has then. */
  closingState?: 'COMPLETED' | 'DISCARTED';
  /** The name of the move in the analytics. */
  event?: string;
  /** Said in place of the usual refusal when there is no task, no login or no right. */
  refusalTexts?: { text: string; log?: string };
  /** The page leads back to the list even if the move fails. */
  alwaysLeavesPage?: boolean;
  /** What the user reads while the move is sent, after a success and after a failure. `log` goes to the console. */
  overlay?: string;
  success: string;
  failure: string;
  log?: string;
}

const COUNTED = {
  action: 'COUNTED',
  success: 'Tarefa de ajuste de estoque enviada para revisão',
  failure: 'Erro ao enviar a contagem. Tente novamente.',
} as const satisfies Partial<Move>;

const RETURNED = {
  action: 'RETURNED',
  to: 'TO_CHECKER',
  resetsCount: true,
  success: 'Tarefa de ajuste de estoque enviada para auditoria',
  failure: 'Erro ao enviar para auditoria. Tente novamente.',
} as const satisfies Partial<Move>;

const REJECTED = {
  action: 'REJECTED',
  to: 'COMPLETED',
  closingState: 'COMPLETED',
  success: 'Tarefa de ajuste de estoque rejeitada',
  failure: 'Erro ao rejeitar. Tente novamente.',
} as const satisfies Partial<Move>;

const BY_CHECKER = {
  requiredRole: 'checker',
  from: 'TO_CHECKER',
  historyRole: 'CHECKER',
} as const satisfies Partial<Move>;
const BY_PREVENTION = {
  requiredRole: 'prevention',
  from: 'TO_PREVENTION',
  historyRole: 'PREVENTION',
} as const satisfies Partial<Move>;
const BY_MANAGER = {
  requiredRole: 'approve',
  from: 'TO_MANAGER_APPROVAL',
  historyRole: 'MANAGER',
} as const satisfies Partial<Move>;
const BY_CREATOR = {
  requiredRole: 'create',
  from: 'AWAIT_DECISION',
} as const satisfies Partial<Move>;

const moves = {
  /** From the page of an alert about negative stock: the store has it looked into. */
  start: {
    ...BY_CREATOR,
    action: 'STARTED',
    to: 'TO_CHECKER',
    refusalTexts: { text: 'Usuário ou alerta não selecionado!' },
    overlay: 'Atribuindo ao conferente...',
    success: 'Alerta criado e enviado para o conferente com sucesso',
    failure: 'Erro ao criar a tarefa',
  },
  discard: {
    ...BY_CREATOR,
    action: 'DISCARTED',
    to: 'DISCARTED',
    closingState: 'DISCARTED',
    refusalTexts: {
      text: 'Erro ao excluir a solicitação, campos requeridos não informados',
      log: 'User ad, task and motive are required to delete task',
    },
    alwaysLeavesPage: true,
    overlay: 'Excluindo...',
    success: 'Solicitação excluída com sucesso',
    failure: 'Erro ao excluir a solicitação',
  },
  /** From the tool's page of any other task that waits for a decision: it goes to the checker, whatever was counted. */
  restart: {
    ...BY_CREATOR,
    historyRole: 'MANAGER',
    action: 'STARTED',
    to: 'TO_CHECKER',
    resetsCount: true,
    event: 'TOOL_AE_RETURNED_START',
    success: 'Tarefa de ajuste de estoque enviada para o conferente',
    failure: 'Erro ao atribuir ao conferente. Tente novamente.',
  },
  count: {
    ...BY_CHECKER,
    ...COUNTED,
    to: 'TO_PREVENTION',
    event: 'TAREF_AE_PROD_CHECKER_COUNTER',
  },
  /** Loss prevention passes a count on, with or without one of its own. */
  confirm: {
    ...BY_PREVENTION,
    ...COUNTED,
    to: 'TO_MANAGER_APPROVAL',
    event: 'TAREF_AE_PROD_PREVENTION_COUNTER',
  },
  requestRecount: { ...BY_PREVENTION, ...RETURNED, event: 'TAREF_AE_PROD_RETURNED' },
  reject: { ...BY_PREVENTION, ...REJECTED, event: 'TAREF_AE_PROD_REJECTED' },
  approve: {
    ...BY_MANAGER,
    action: 'APPROVED',
    to: 'TO_ASSISTANT_TOMA',
    event: 'APPROVAL_AE_APPROVED',
    success: 'O pedido de aprovação foi enviado para o assistente',
    failure: 'Erro ao enviar o pedido de aprovação para o assistente.',
    log: 'Error when sending a manager approval: ',
  },
  managerRequestsRecount: {
    ...BY_MANAGER,
    ...RETURNED,
    event: 'APPROVAL_AE_RETURNED',
    log: 'Error when sending a stock adjust to audit: ',
  },
  managerRejects: {
    ...BY_MANAGER,
    ...REJECTED,
    event: 'APPROVAL_AE_REJECTED',
    log: 'Error when sending a stock adjust to rejected: ',
  },
} satisfies Record<string, Move>;

export type MoveName = keyof typeof moves;
export const MOVES: Record<MoveName, Move> = moves;
