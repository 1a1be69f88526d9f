import {
  type ApprovalFacts,
  createApprovalKind,
  formatDate,
  formatInCurrency,
} from '@mobile/approval-kind';
import { listOfRecords } from '@mobile/platform';
import { localize } from './localize';
import { NotesAndProducts } from './NotesAndProducts';
import { type PurchaseOrderApproval, purchaseOrderSource } from './purchase-order';

const formatAmount = ({ orderValue, currency }: PurchaseOrderApproval) =>
  formatInCurrency(orderValue, currency);

const facts = (it: PurchaseOrderApproval): ApprovalFacts => ({
  header: [it.supplierName, it.supplierCod],
  subtitle: it.companyName,
  rows: [
    { label: localize('LABEL_CREATED_AT'), value: formatDate(it.createdAt) },
    { label: localize('LABEL_CREATED_BY'), value: it.createdBy },
    { label: localize('LABEL_PAYMENT_COND'), value: it.termOfPayment },
    { label: localize('LABEL_QUANTITY'), value: listOfRecords(it.items)?.length },
  ],
});

export default createApprovalKind<PurchaseOrderApproval>({
  path: '/approval/purchaseOrder',
  title: localize('MENU_TITLE'),
  source: purchaseOrderSource,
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
  sortFields: { date: ({ createdAt }) => createdAt, amount: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    formatAmount(it),
    formatDate(it.createdAt),
    it.companyName,
    it.createdBy,
    it.orderId,
    it.supplierName,
    it.supplierCod,
  ],
  name: { noun: localize('MENU_TITLE_SHORT'), number: ({ orderId }) => orderId },
  amountText: formatAmount,
  cardFacts: facts,
  detail: { facts, Extra: NotesAndProducts },
});
