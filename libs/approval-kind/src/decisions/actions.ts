import type { ApprovalAction } from '../approvals/create-approvals';

interface ActionDetails {
  /** On the cards. */
  cardIcon: string;
  icon: string;
  label: string;
  question: string;
  success: string;
  /** For several approvals at once. */
  many: { question: string; success: string; warning: string };
}

/** What each decision looks like, and the keys of its texts; in the order in which a selection offers them. */
export const ACTIONS: Record<ApprovalAction, ActionDetails> = {
  approve: {
    cardIcon: 'check-bold',
    icon: 'check-outline',
    label: 'LABEL_APPROVE',
    question: 'QUESTION_MODAL_APPROVE',
    success: 'SUCCESS_ACTION_APPROVE',
    many: {
      question: 'APPROVE_ALL',
      success: 'SUCCESS_ACTION_ALL',
      warning: 'WARNING_ACTION_ALL',
    },
  },
  reject: {
    cardIcon: 'close-outline',
    icon: 'x-outline',
    label: 'LABEL_REJECT',
    question: 'QUESTION_MODAL_REJECT',
    success: 'SUCCESS_ACTION_REJECT',
    many: {
      question: 'REJECT_ALL',
      success: 'SUCCESS_REJECT_ACTION_ALL',
      warning: 'WARNING_REJECT_ACTION_ALL',
    },
  },
  giveback: {
    cardIcon: 'corner-up-left-outline',
    icon: 'corner-up-left-outline',
    label: 'LABEL_GIVEBACK',
    question: 'QUESTION_MODAL_GIVEBACK',
    success: 'SUCCESS_ACTION_GIVEBACK',
    many: {
      question: 'GIVEBACK_ALL',
      success: 'SUCCESS_GIVEBACK_ACTION_ALL',
      warning: 'WARNING_GIVEBACK_ACTION_ALL',
    },
  },
  discard: {
    cardIcon: 'trash-outline',
    icon: 'trash-outline',
    label: 'LABEL_DISCARD',
    question: 'QUESTION_MODAL_TRASH',
    success: 'SUCCESS_ACTION_DISCARD',
    many: {
      question: 'DISCARD_ALL',
      success: 'SUCCESS_DISCARD_ACTION_ALL',
      warning: 'WARNING_DISCARD_ACTION_ALL',
    },
  },
};

export const inBulkOrder = (actions: ApprovalAction[]): ApprovalAction[] =>
  (Object.keys(ACTIONS) as ApprovalAction[]).filter((action) => actions.includes(action));
