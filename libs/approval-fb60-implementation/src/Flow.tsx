import {
  type ApprovalFacts,
  createApprovalKind,
  currencyApproval,
  formatDate,
  joinTexts,
  type Localize,
  TextLines,
} from '@mobile/approval-kind';
import { ApprovalLocales } from './texts';
import { type VendorInvoice, vendorInvoices } from './vendor-invoice';

const money = ({ orderValue, orderValueCurrency }: VendorInvoice) =>
  currencyApproval(orderValue, orderValueCurrency);

const facts = (it: VendorInvoice, localize: Localize): ApprovalFacts => ({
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

const Notes = ({ approval: { observation } }: { approval: VendorInvoice }) => (
  <TextLines lines={typeof observation === 'string' ? observation.split('\n') : []} />
);

const { Flow } = createApprovalKind<VendorInvoice>({
  path: '/approval/fb60',
  approvals: vendorInvoices,
  family: 'erp',
  texts: ApprovalLocales,
  actions: ['approve', 'reject'],
  selectionKey: ({ orderId }) => orderId,
  orders: { date: ({ orderId }) => orderId, value: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    money(it),
    formatDate(it.expirationDate),
    it.clientDescription,
    it.companyDescription,
    it.clientId,
    it.orderId,
    it.documentId,
    it.exerciseYear,
    it.store,
  ],
  number: ({ orderId }) => orderId,
  hidesZeros: true,
  value: money,
  card: facts,
  question: (it, question) => ({
    title: joinTexts(it.clientDescription, it.clientId),
    text: question.replace('{{s}}', () => money(it)),
  }),
  detail: {
    facts,
    More: Notes,
    getFiles: ({ companyDescription, documentId, exerciseYear }) =>
      vendorInvoices.service.post('/list/files', {
        body: { companyDescription, documentId, exerciseYear },
      }),
  },
});

export default Flow;
