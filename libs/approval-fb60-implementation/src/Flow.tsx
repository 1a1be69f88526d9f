import {
  type ApprovalFacts,
  createApprovalKind,
  formatDate,
  formatInCurrency,
  joinTexts,
  TextLines,
} from '@mobile/approval-kind';
import { type Fb60Invoice, fb60InvoiceSource } from './fb60-invoice';
import { localize } from './localize';

const formatAmount = ({ orderValue, orderValueCurrency }: Fb60Invoice) =>
  formatInCurrency(orderValue, orderValueCurrency);

const facts = (it: Fb60Invoice): ApprovalFacts => ({
  header: [it.clientDescription, it.clientId],
  subtitle: it.companyDescription,
  rows: [
    {
      label: localize('LABEL_DOC_EXERC'),
      value: it.documentId && `${it.documentId}/${it.exerciseYear ?? ''}`,
    },
    { label: localize('LABEL_STORE'), value: it.store },
    { label: localize('LABEL_EXPIRATION_DATE'), value: formatDate(it.expirationDate) },
  ],
});

const Notes = ({ approval: { observation } }: { approval: Fb60Invoice }) => (
  <TextLines lines={typeof observation === 'string' ? observation.split('\n') : []} />
);

export default createApprovalKind<Fb60Invoice>({
  path: '/approval/fb60',
  title: localize('MENU_TITLE'),
  source: fb60InvoiceSource,
  decisions: {
    approve: {
      question: localize('QUESTION_MODAL_APPROVE'),
      success: localize('SUCCESS_ACTION_APPROVE'),
    },
    reject: {
      question: localize('QUESTION_MODAL_REJECT'),
      success: localize('SUCCESS_ACTION_REJECT'),
    },
  },
  failureText: localize('ERROR_ACTION'),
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
  name: {
    noun: localize('MENU_TITLE_SHORT'),
    number: ({ orderId }) => orderId,
    hidesLeadingZeros: true,
  },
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
