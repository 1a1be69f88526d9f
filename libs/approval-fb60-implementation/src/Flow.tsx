import {
  type ApprovalFacts,
  createApprovalKind,
  formatDate,
  formatInCurrency,
  joinTexts,
  TextLines,
} from '@mobile/approval-kind';
import { type Fb60Invoice, fb60InvoiceSource } from './fb60-invoice';

const formatAmount = ({ orderValue, orderValueCurrency }: Fb60Invoice) =>
  formatInCurrency(orderValue, orderValueCurrency);

const facts = (it: Fb60Invoice): ApprovalFacts => ({
  header: [it.clientDescription, it.clientId],
  subtitle: it.companyDescription,
  rows: [
    { label: 'Doc./Exerc.', value: it.documentId && `${it.documentId}/${it.exerciseYear ?? ''}` },
    { label: 'Loja', value: it.store },
    { label: 'Vencimento', value: formatDate(it.expirationDate) },
  ],
});

const Notes = ({ approval: { observation } }: { approval: Fb60Invoice }) => (
  <TextLines lines={typeof observation === 'string' ? observation.split('\n') : []} />
);

export default createApprovalKind<Fb60Invoice>({
  path: '/approval/fb60',
  title: 'Contas a Pagar (FB60)',
  source: fb60InvoiceSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar o documento no valor de {{s}}?',
      success: 'Conta a pagar aprovada com sucesso',
    },
    reject: {
      question: 'Deseja rejeitar o documento no valor de {{s}}?',
      success: 'Conta a pagar rejeitada com sucesso',
    },
  },
  failureText: 'Erro ao executar a ação para a conta a pagar',
  // Newer records have higher numbers; they have no date.
  sortFields: { date: ({ orderId }) => orderId, amount: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    formatAmount(it),
    formatDate(it.expirationDate),
    it.clientDescription,
    it.companyDescription,
    it.clientId,
    it.orderId,
    it.documentId,
    it.exerciseYear,
    it.store,
  ],
  name: { noun: 'Conta', number: ({ orderId }) => orderId, hidesLeadingZeros: true },
  amountText: formatAmount,
  cardFacts: facts,
  dialogTitle: (it) => joinTexts(it.clientDescription, it.clientId),
  detail: {
    facts,
    Extra: Notes,
    getFiles({ companyDescription, documentId, exerciseYear }) {
      return fb60InvoiceSource.service.postQuery(this, '/list/files', {
        body: { companyDescription, documentId, exerciseYear },
      });
    },
  },
});
