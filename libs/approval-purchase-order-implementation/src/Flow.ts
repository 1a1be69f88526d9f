import {
  type ApprovalFacts,
  createApprovalKind,
  formatDate,
  formatInCurrency,
  toItemList,
} from '@mobile/approval-kind';
import { NotesAndProducts } from './NotesAndProducts';
import { type PurchaseOrderApproval, purchaseOrderSource } from './purchase-order';

const formatAmount = ({ orderValue, currency }: PurchaseOrderApproval) =>
  formatInCurrency(orderValue, currency);

const facts = (it: PurchaseOrderApproval): ApprovalFacts => ({
  header: [it.supplierName, it.supplierCod],
  subtitle: it.companyName,
  rows: [
    { label: 'Criado em', value: formatDate(it.createdAt) },
    { label: 'Criado por', value: it.createdBy },
    { label: 'Prazo pag', value: it.termOfPayment },
    { label: 'Quantidade', value: it.items ? toItemList(it.items).length : undefined },
  ],
});

export default createApprovalKind<PurchaseOrderApproval>({
  path: '/approval/purchaseOrder',
  title: 'Pedido Fico',
  source: purchaseOrderSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar este pedido de compra fico?',
      success: 'Pedido de compra aprovado com sucesso',
    },
    discard: {
      question: 'Deseja descartar este pedido de compra fico?',
      success: 'Pedido de compra descartado com sucesso',
    },
  },
  failureText: 'Erro ao executar a ação para o pedido de compra',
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
  name: { noun: 'Pedido', number: ({ orderId }) => orderId },
  amountText: formatAmount,
  cardFacts: facts,
  detail: { facts, Extra: NotesAndProducts },
});
