import { createApprovalKind, currencyApproval, formatDate, ItemCards } from '@mobile/approval-kind';
import { type IApprovalRetail, type IApprovalRetailProduct, retailOrders } from './retail-order';

const money = (value: unknown) => currencyApproval(value, 'BRL');

const Products = ({ approval }: { approval: IApprovalRetail }) => (
  <ItemCards<IApprovalRetailProduct>
    items={approval.products}
    factsOf={(it) => ({
      header: [it.product_description, it.product_id],
      value: money(it.price_total),
      rows: [
        { label: 'Quantidade', value: `${it.quantity ?? 0}${it.product_unit ?? ''}` },
        { label: 'Valor unitário', value: money(it.price_unit) },
      ],
    })}
  />
);

export default createApprovalKind<IApprovalRetail>({
  path: '/approval/retail',
  title: 'Pedidos Retail',
  approvals: retailOrders,
  family: 'gateway',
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
  failure: 'Erro ao efetuar a ação para o pedido de compra retail',
  selectionKey: ({ order_id }) => order_id,
  orders: { date: ({ created_at }) => created_at, value: ({ order_value }) => order_value },
  searchTexts: (it) => [
    money(it.order_value),
    formatDate(it.created_at),
    formatDate(it.shipping_date),
    it.client_description,
    it.client_id,
    it.store,
    it.order_id,
  ],
  name: { noun: 'Pedido', number: ({ order_id }) => order_id, hidesZeros: true },
  value: ({ order_value }) => money(order_value),
  card: (it) => ({
    header: [it.client_description, it.client_id],
    rows: [
      { label: 'Loja', value: it.store },
      { label: 'Quantidade itens', value: it.order_quantity_products },
      { label: 'Data remessa', value: formatDate(it.shipping_date) },
      { label: 'Criado em', value: formatDate(it.created_at) },
    ],
  }),
  refusalText: ({ status, body }, { order_id }) =>
    status === 412 && body?.blocked_by
      ? `Pedido ${order_id} está bloqueado por ${body.blocked_by}`
      : undefined,
  tellsEachRefusal: true,
  detail: {
    facts: (it) => ({
      header: [it.client_description, it.client_id],
      rows: [
        { label: 'Loja', value: it.store },
        { label: 'Criado em', value: formatDate(it.created_at) },
        { label: 'Data remessa', value: formatDate(it.shipping_date) },
        { label: 'Criado por', value: it.created_by },
        { label: 'Prazo pag', value: it.payment_condition },
        { label: 'DDE Pedido', value: it.dde_order },
        { label: 'DDE Anual', value: it.dde_current },
        { label: 'Quantidade itens', value: it.order_quantity_products },
      ],
    }),
    More: Products,
  },
});
