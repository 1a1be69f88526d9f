import { createApprovalKind, formatDate, gatewayOrderSettings } from '@mobile/approval-kind';
import {
  type IApprovalRetail,
  type IApprovalRetailProduct,
  retailOrderSource,
} from './retail-order';

export default createApprovalKind<IApprovalRetail>({
  ...gatewayOrderSettings<IApprovalRetail, IApprovalRetailProduct>({
    noun: 'Pedido',
    total: ({ order_value }) => order_value,
    alsoSearched: ({ shipping_date }) => [formatDate(shipping_date)],
    cardRows: (it) => [
      { label: 'Loja', value: it.store },
      { label: 'Quantidade itens', value: it.order_quantity_products },
      { label: 'Data remessa', value: formatDate(it.shipping_date) },
      { label: 'Criado em', value: formatDate(it.created_at) },
    ],
    detailRows: (it) => [
      { label: 'Loja', value: it.store },
      { label: 'Criado em', value: formatDate(it.created_at) },
      { label: 'Data remessa', value: formatDate(it.shipping_date) },
      { label: 'Criado por', value: it.created_by },
      { label: 'Prazo pag', value: it.payment_condition },
      { label: 'DDE Pedido', value: it.dde_order },
      // Users know the current one as "Anual".
      { label: 'DDE Anual', value: it.dde_current },
      { label: 'Quantidade itens', value: it.order_quantity_products },
    ],
    productTotal: ({ price_total }) => price_total,
  }),
  path: '/approval/retail',
  title: 'Pedidos Retail',
  source: retailOrderSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar este pedido de compra retail?',
      success: 'Pedido de compra retail aprovado com sucesso',
    },
    reject: {
      question: 'Deseja rejeitar este pedido de compra retail?',
      success: 'Pedido de compra retail rejeitado com sucesso',
    },
  },
  failureText: 'Erro ao efetuar a ação para o pedido de compra retail',
  refusalText: ({ status, body }, { order_id = '' }) =>
    status === 412 && body?.blocked_by
      ? `Pedido ${order_id} está bloqueado por ${body.blocked_by}`
      : undefined,
  notifiesEachRefusal: true,
});
