import { createApprovalKind, formatDate, formatInCurrency, joinTexts } from '@mobile/approval-kind';
import { localize } from './localize';
import { type PaymentProposal, paymentProposalSource } from './payment-proposal';

const formatAmount = ({ paymentValue, currency }: PaymentProposal) =>
  formatInCurrency(paymentValue, currency);

export default createApprovalKind<PaymentProposal>({
  path: '/approval/paymentProposal',
  title: localize('MENU_TITLE'),
  source: paymentProposalSource,
  decisions: {
    approve: {
      question: localize('QUESTION_MODAL_APPROVE'),
      success: localize('SUCCESS_ACTION_APPROVE'),
    },
    discard: {
      question: localize('QUESTION_MODAL_TRASH'),
      success: localize('SUCCESS_ACTION_DISCARD'),
    },
  },
  failureText: localize('ERROR_ACTION'),
  sortFields: {
    date: ({ paymentDate }) => paymentDate,
    amount: ({ paymentValue }) => paymentValue,
  },
  searchTexts: (it) => [
    formatAmount(it),
    formatDate(it.paymentDate),
    it.paymentForm,
    it.companyBank,
    it.accountId,
    it.paymentId,
  ],
  amountText: formatAmount,
  cardFacts: (it) => ({
    header: [it.companyName, it.companyCode],
    rows: [
      { label: localize('LABEL_PAYMENT_METHOD'), value: it.paymentForm },
      { label: localize('LABEL_BANK_COMPANY'), value: it.companyBank },
      { label: localize('LABEL_DATE_TO_PAY'), value: formatDate(it.paymentDate) },
      { label: localize('LABEL_ACCOUNT_ID'), value: it.accountId },
      { label: localize('LABEL_PAYMENT_ID'), value: it.paymentId },
      { label: localize('LABEL_PAYMENT_AMOUNT'), value: it.paymentAmount },
    ],
  }),
  dialogTitle: (it) => joinTexts(it.companyName, it.paymentId),
});
