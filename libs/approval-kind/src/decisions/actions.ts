import type { ApprovalAction } from '../approvals/create-approval-source';
import { localize } from '../texts/localize';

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
    label: localize('LABEL_APPROVE'),
    many: {
      question: localize('APPROVE_ALL'),
      success: localize('SUCCESS_ACTION_ALL'),
      warning: localize('WARNING_ACTION_ALL'),
    },
  },
  reject: {
    cardIcon: 'close-outline',
    icon: 'x-outline',
    label: localize('LABEL_REJECT'),
    many: {
      question: localize('REJECT_ALL'),
      success: localize('SUCCESS_REJECT_ACTION_ALL'),
      warning: localize('WARNING_REJECT_ACTION_ALL'),
    },
  },
  giveback: {
    cardIcon: 'corner-up-left-outline',
    icon: 'corner-up-left-outline',
    label: localize('LABEL_GIVEBACK'),
    many: {
      question: localize('GIVEBACK_ALL'),
      success: localize('SUCCESS_GIVEBACK_ACTION_ALL'),
      warning: localize('WARNING_GIVEBACK_ACTION_ALL'),
    },
  },
  discard: {
    cardIcon: 'trash-outline',
    icon: 'trash-outline',
    label: localize('LABEL_DISCARD'),
    note: localize('DISCARD_NOTE'),
    many: {
      question: localize('DISCARD_ALL'),
      success: localize('SUCCESS_DISCARD_ACTION_ALL'),
      warning: localize('WARNING_DISCARD_ACTION_ALL'),
    },
  },
};

/** The actions for which a table has an entry, in the table's order. */
export const actionsOf = (table: Partial<Record<ApprovalAction, unknown>>): ApprovalAction[] =>
  Object.keys(table) as ApprovalAction[];
