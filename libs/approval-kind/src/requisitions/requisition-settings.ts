import type { ApprovalFacts, ApprovalKindSettings } from '../kind/approval-kind-settings';
import { formatDate, currencyApproval as formatInCurrency } from '../rules/formats';
import { localize } from './localize';
import { RequisitionProducts } from './RequisitionProducts';
import type { Requisition } from './requisition';

const formatAmount = ({ orderValue, orderValueCurrency }: Requisition) =>
  formatInCurrency(orderValue, orderValueCurrency);

const facts = (it: Requisition): ApprovalFacts => ({
  header: [it.clientDescription],
  rows: [
    { label: localize('LABEL_CREATED_AT'), value: formatDate(it.createdAt) },
    { label: localize('LABEL_CREATED_BY'), value: it.createdByName || it.createdBy },
    { label: localize('LABEL_QUANTITY'), value: it.orderProductsQuantity },
  ],
});

/** What requisitions for purchases and for maintenance share. */
export const requisitionSettings = {
  sortFields: { date: ({ createdAt }) => createdAt, amount: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    formatAmount(it),
    formatDate(it.createdAt),
    it.clientDescription,
    it.createdBy,
    it.createdByName,
    it.orderId,
  ],
  name: { noun: localize('MENU_TITLE_SHORT'), number: ({ orderId }) => orderId },
  amountText: formatAmount,
  cardFacts: facts,
  detail: { facts, Extra: RequisitionProducts },
} satisfies Omit<
  ApprovalKindSettings<Requisition>,
  'path' | 'title' | 'source' | 'decisions' | 'failureText'
>;
