import {
  type ApprovalFacts,
  createApprovalKind,
  currencyApproval,
  formatDate,
  type Localize,
} from '@mobile/approval-kind';
import { OrderLines } from './OrderLines';
import { type PurchaseOrderApproval, purchaseOrders } from './purchase-order';
import { ApprovalLocales } from './texts';

const money = ({ orderValue, currency }: PurchaseOrderApproval) =>
  currencyApproval(orderValue, currency);

const facts = (it: PurchaseOrderApproval, localize: Localize): ApprovalFacts => ({
  header: [it.supplierName, it.supplierCod],
  subtitle: it.companyName,
  rows: [
    { label: localize('LABEL_CREATED_AT'), value: formatDate(it.createdAt) },
    { label: localize('LABEL_CREATED_BY'), value: it.createdBy },
    { label: localize('LABEL_PAYMENT_COND'), value: it.termOfPayment },
    { label: localize('LABEL_QUANTITY'), value: it.items?.length },
  ],
});

const { Flow } = createApprovalKind<PurchaseOrderApproval>({
  path: '/approval/purchaseOrder',
  approvals: purchaseOrders,
  family: 'erp',
  texts: ApprovalLocales,
  actions: ['approve', 'discard'],
  selectionKey: ({ orderId }) => orderId,
  orders: { date: ({ createdAt }) => createdAt, value: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    money(it),
    formatDate(it.createdAt),
    it.companyName,
    it.createdBy,
    it.orderId,
    it.supplierName,
    it.supplierCod,
  ],
  number: ({ orderId }) => orderId,
  value: money,
  card: facts,
  detail: { facts, More: OrderLines },
});

export default Flow;
