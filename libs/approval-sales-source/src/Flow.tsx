import { createApprovalKind, currencyApproval, formatDate, ItemCards } from '@mobile/approval-kind';
import { type IApprovalSales, type IApprovalSalesProduct, wholesaleSales } from './wholesale-sale';

const money = (value: unknown) => currencyApproval(value, 'BRL');
const percent = (value: number) => `${Number(value).toFixed(2)}%`;
/** Where there is no discount, nothing is said of it. */
const unlessNone = (value: number | undefined, write: (value: number) => string) =>
  value ? write(value) : '';

const Products = ({ approval }: { approval: IApprovalSales }) => (
  <ItemCards<IApprovalSalesProduct>
    items={approval.products}
    factsOf={(it) => ({
      header: [it.product_description, it.product_id],
      value: money(it.price_total_with_discount),
      rows: [
        { label: 'Quantidade', value: `${it.quantity ?? 0}${it.product_unit ?? ''}` },
        { label: 'Valor unitário', value: money(it.price_unit) },
        { label: 'Total sem desconto', value: money(it.price_total_without_discount) },
        { label: 'Desconto', value: percent(it.discount_percent ?? 0) },
      ],
    })}
  />
);

export default createApprovalKind<IApprovalSales>({
  path: '/approval/sales',
  title: 'Vendas Atacado',
  approvals: wholesaleSales,
  family: 'gateway',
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
  failure: 'Erro ao efetuar a ação para o pedido de venda',
  selectionKey: ({ order_id }) => order_id,
  orders: {
    date: ({ created_at }) => created_at,
    value: ({ order_total_with_discount }) => order_total_with_discount,
    discount: ({ order_total_discount }) => order_total_discount,
  },
  searchTexts: (it) => [
    money(it.order_total_with_discount),
    formatDate(it.created_at),
    it.client_description,
    it.client_id,
    it.store,
    it.order_id,
  ],
  name: { noun: 'Ordem', number: ({ order_id }) => order_id, hidesZeros: true },
  value: ({ order_total_with_discount }) => money(order_total_with_discount),
  card: (it) => ({
    header: [it.client_description, it.client_id],
    rows: [
      { label: 'Loja', value: it.store },
      { label: 'Total sem desconto', value: money(it.order_total_without_discount) },
      { label: 'Total desconto', value: money(it.order_total_discount) },
      { label: '% Desconto', value: unlessNone(it.order_percent_discount, percent) },
      { label: 'Criado em', value: formatDate(it.created_at) },
    ],
  }),
  detail: {
    facts: (it) => ({
      header: [it.client_description, it.client_id],
      rows: [
        { label: 'Loja', value: it.store },
        { label: 'Criado em', value: formatDate(it.created_at) },
        { label: 'Criado por', value: it.created_by },
        { label: 'Total sem desconto', value: unlessNone(it.order_total_without_discount, money) },
        { label: 'Total desconto', value: unlessNone(it.order_total_discount, money) },
        { label: '% Desconto', value: unlessNone(it.order_percent_discount, percent) },
      ],
    }),
    More: Products,
  },
});
