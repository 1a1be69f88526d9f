import type { ApprovalAction } from '../approvals/create-approval-source';

interface ActionDetails {
  /** On the cards. */
  cardIcon: string;
  icon: string;
  label: string;
  /** Stands under the question, for an action whose name doesn't say enough. */
  note?: string;
  /** The texts for several approvals at once. */
  many: { question: string; success: string; warning: string };
}

/** In the order in which a selection offers them. */
export const ACTIONS: Record<ApprovalAction, ActionDetails> = {
  approve: {
    cardIcon: 'check-bold',
    icon: 'check-outline',
    label: 'Aprovar',
    many: {
      question: 'Deseja aprovar todos os itens selecionados?',
      success: 'Itens aprovadas com sucesso',
      warning: 'Algumas itens não foram aprovados.',
    },
  },
  reject: {
    cardIcon: 'close-outline',
    icon: 'x-outline',
    label: 'Rejeitar',
    many: {
      question: 'Deseja rejeitar todos os itens selecionados?',
      success: 'Itens rejeitados com sucesso',
      warning: 'Algumas itens não foram rejeitados.',
    },
  },
  giveback: {
    cardIcon: 'corner-up-left-outline',
    icon: 'corner-up-left-outline',
    label: 'Devolver',
    many: {
      question: 'Deseja devolver todos os itens selecionados?',
      success: 'Itens devolvidos com sucesso',
      warning: 'Algumas itens não foram devolvidos.',
    },
  },
  discard: {
    cardIcon: 'trash-outline',
    icon: 'trash-outline',
    label: 'Descartar',
    note: 'O que você descarta não aparece mais neste aparelho, mas continua pendente no sistema.',
    many: {
      question: 'Deseja descartar todos os itens selecionados?',
      success: 'Itens descartados com sucesso',
      warning: 'Algumas itens não foram descartados.',
    },
  },
};

/** The actions for which a table has an entry, in the table's order. */
export const actionsOf = (table: Partial<Record<ApprovalAction, unknown>>): ApprovalAction[] =>
  Object.keys(table) as ApprovalAction[];
