import { createApprovalKind, currencyApproval, formatDate, joinTexts } from '@mobile/approval-kind';
import { type PaymentProposal, paymentProposals } from './payment-proposal';
import { ApprovalLocales } from './texts';

const money = ({ paymentValue, currency }: PaymentProposal) =>
  currencyApproval(paymentValue, currency);

const { Flow } = createApprovalKind<PaymentProposal>({
  path: '/approval/paymentProposal',
  approvals: paymentProposals,
  family: 'erp',
  texts: ApprovalLocales,
  actions: ['approve', 'discard'],
  orders: { date: ({ paymentDate }) => paymentDate, value: ({ paymentValue }) => paymentValue },
  searchTexts: (it) => [
    money(it),
    formatDate(it.paymentDate),
    it.paymentForm,
    it.companyBank,
    it.accountId,
    it.paymentId,
  ],
  value: money,
  card: (it, localize) => ({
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
  question: (it, question) => ({
    title: joinTexts(it.companyName, it.paymentId),
    text: question.replace('{{s}}', () => money(it)),
  }),
});

export default Flow;
