import { createApprovalKind, formatDate, formatInCurrency, joinTexts } from '@mobile/approval-kind';
import { type PaymentProposal, paymentProposalSource } from './payment-proposal';

const formatAmount = ({ paymentValue, currency }: PaymentProposal) =>
  formatInCurrency(paymentValue, currency);

export default createApprovalKind<PaymentProposal>({
  path: '/approval/paymentProposal',
  title: 'Proposta de Pagamento',
  source: paymentProposalSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar a proposta de pagamento no valor de {{s}}?',
      success: 'Proposta de pagamento aprovada com sucesso',
    },
    discard: {
      question: 'Deseja descartar esta proposta de pagamento?',
      success: 'Proposta de pagamento descartada com sucesso',
    },
  },
  failureText: 'Erro ao executar a ação para a proposta de pagamento',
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
      { label: 'Forma de pagamento', value: it.paymentForm },
      { label: 'Banco empresa', value: it.companyBank },
      { label: 'Data de pagamento', value: formatDate(it.paymentDate) },
      { label: 'Identificador conta', value: it.accountId },
      { label: 'Identificador', value: it.paymentId },
      { label: 'Quant. pagamentos', value: it.paymentAmount },
    ],
  }),
  dialogTitle: (it) => joinTexts(it.companyName, it.paymentId),
});
