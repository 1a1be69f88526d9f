import {
  createApprovalKind,
  formatDate,
  formatReais,
  gatewayOrderSettings,
} from '@mobile/approval-kind';
import {
  type IApprovalSales,
  type IApprovalSalesProduct,
  wholesaleSaleSource,
} from './wholesale-sale';

const formatPercent = (value: number) => `${Number(value).toFixed(2)}%`;
const formatUnlessZero = (value: number | undefined, format: (value: number) => string) =>
  value ? format(value) : '';

const orderSettings = gatewayOrderSettings<IApprovalSales, IApprovalSalesProduct>({
  noun: 'Ordem',
  total: ({ order_total_with_discount }) => order_total_with_discount,
  cardRows: (it) => [
    { label: 'Loja', value: it.store },
    { label: 'Total sem desconto', value: formatReais(it.order_total_without_discount) },
    { label: 'Total desconto', value: formatReais(it.order_total_discount) },
    { label: '% Desconto', value: formatUnlessZero(it.order_percent_discount, formatPercent) },
    { label: 'Criado em', value: formatDate(it.created_at) },
  ],
  // Unlike the card, the detail leaves out amounts of 0.
  detailRows: (it) => [
    { label: 'Loja', value: it.store },
    { label: 'Criado em', value: formatDate(it.created_at) },
    { label: 'Criado por', value: it.created_by },
    {
      label: 'Total sem desconto',
      value: formatUnlessZero(it.order_total_without_discount, formatReais),
    },
    { label: 'Total desconto', value: formatUnlessZero(it.order_total_discount, formatReais) },
    { label: '% Desconto', value: formatUnlessZero(it.order_percent_discount, formatPercent) },
  ],
  productTotal: ({ price_total_with_discount }) => price_total_with_discount,
  productRows: (it) => [
    { label: 'Total sem desconto', value: formatReais(it.price_total_without_discount) },
    { label: 'Desconto', value: formatPercent(it.discount_percent ?? 0) },
  ],
});

export default createApprovalKind<IApprovalSales>({
  ...orderSettings,
  path: '/approval/sales',
  title: 'Vendas Atacado',
  source: wholesaleSaleSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar esta ordem de venda?',
      success: 'Ordem de venda aprovada com sucesso',
    },
    reject: {
      question: 'Deseja rejeitar esta ordem de venda?',
      success: 'Ordem de venda rejeitada com sucesso',
    },
  },
  failureText: 'Erro ao efetuar a ação para o pedido de venda',
  sortFields: {
    ...orderSettings.sortFields,
    discount: ({ order_total_discount }) => order_total_discount,
  },
});
