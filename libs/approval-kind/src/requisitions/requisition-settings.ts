import type { ApprovalFacts, ApprovalKindSettings, Localize } from '../kind/approval-kind-settings';
import { currencyApproval, formatDate } from '../rules/formats';
import { RequisitionProducts } from './RequisitionProducts';
import type { Requisition } from './requisition';

const money = ({ orderValue, orderValueCurrency }: Requisition) =>
  currencyApproval(orderValue, orderValueCurrency);

const facts = (it: Requisition, localize: Localize): ApprovalFacts => ({
  header: [it.clientDescription],
  rows: [
    { label: localize('LABEL_CREATED_AT'), value: formatDate(it.createdAt) },
    { label: localize('LABEL_CREATED_BY'), value: it.createdByName || it.createdBy },
    { label: localize('LABEL_QUANTITY'), value: it.orderProductsQuantity },
  ],
});

/** What requisitions of every kind have in common. */
export const requisitionSettings = {
  family: 'erp',
  actions: ['approve', 'reject'],
  selectionKey: ({ orderId }) => orderId,
  orders: { date: ({ createdAt }) => createdAt, value: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    money(it),
    formatDate(it.createdAt),
    it.clientDescription,
    it.createdBy,
    it.createdByName,
    it.orderId,
  ],
  number: ({ orderId }) => orderId,
  value: money,
  card: facts,
  detail: { facts, More: RequisitionProducts },
} satisfies Omit<ApprovalKindSettings<Requisition>, 'path' | 'approvals' | 'texts'>;
