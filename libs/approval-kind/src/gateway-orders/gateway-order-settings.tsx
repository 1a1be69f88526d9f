import { ItemCards } from '../detail/ItemCards';
import type { ApprovalKindSettings, InfoRow } from '../kind/approval-kind-settings';
import { formatDate, formatReais } from '../rules/formats';
import type { GatewayOrder, GatewayOrderProduct } from './gateway-order';

/** What differs between orders of the stores and wholesale ones. */
interface OrderSettings<Order, Product> {
  /** Such as "Pedido". */
  noun: string;
  /** In reais, as the service sends it. */
  total(order: Order): unknown;
  /** Searched beside the texts of all kinds. */
  alsoSearched?(order: Order): unknown[];
  cardRows(order: Order): InfoRow[];
  /** Is given an empty record when the detail was opened by its address. */
  detailRows(order: Partial<Order>): InfoRow[];
  productTotal(product: Product): unknown;
  /** The rows below a product's quantity and price. */
  productRows?(product: Product): InfoRow[];
}

/** The settings that all kinds of orders at the gateway share. */
export function gatewayOrderSettings<
  Order extends GatewayOrder<Product>,
  Product extends GatewayOrderProduct,
>({
  noun,
  total,
  alsoSearched = () => [],
  cardRows,
  detailRows,
  productTotal,
  productRows = () => [],
}: OrderSettings<Order, Product>) {
  const clientTexts = (it: Partial<Order>) => [it.client_description, it.client_id];
  const Products = ({ approval }: { approval: Order }) => (
    <ItemCards<Product>
      items={approval.products}
      factsOf={(it) => ({
        header: [it.product_description, it.product_id],
        value: formatReais(productTotal(it)),
        rows: [
          { label: 'Quantidade', value: `${it.quantity ?? 0}${it.product_unit ?? ''}` },
          { label: 'Valor unitário', value: formatReais(it.price_unit) },
          ...productRows(it),
        ],
      })}
    />
  );
  return {
    sortFields: { date: ({ created_at }) => created_at, amount: total },
    searchTexts: (it) => [
      formatReais(total(it)),
      formatDate(it.created_at),
      ...clientTexts(it),
      it.store,
      it.order_id,
      ...alsoSearched(it),
    ],
    name: { noun, number: ({ order_id }) => order_id, hidesLeadingZeros: true },
    amountText: (it) => formatReais(total(it)),
    cardFacts: (it) => ({ header: clientTexts(it), rows: cardRows(it) }),
    detail: { facts: (it) => ({ header: clientTexts(it), rows: detailRows(it) }), Extra: Products },
  } satisfies Omit<
    ApprovalKindSettings<Order>,
    'path' | 'title' | 'source' | 'decisions' | 'failureText'
  >;
}
