import { products } from '../../../group/products';
import { createRandom, textHash } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import { type ApprovalSeed, formatPastTime, padNumber } from './seed';

const CUSTOMERS = [
  'Mercadinho Boa Vista',
  'Padaria Pão Dourado',
  'Restaurante Sabor da Terra',
  'Hotel Mar Aberto',
  'Escola Criança Feliz',
];

/** The discount of each sale, in percent. One has none: the app must cope with that. */
const PERCENT = [12.5, 0, 7, 18.25, 3];

/** Wholesale sales with a discount that an approver has to allow. One lacks its products. */
export const wholesaleSales: ApprovalSeed = ({ world, approverIndex }) =>
  CUSTOMERS.map((client_description, i) => {
    const percent = PERCENT[i] ?? 0;
    const lines = Array.from({ length: 1 + ((i * 2) % 6) }, (_, line) => {
      const product = products[(i * 31 + line * 11) % products.length];
      const quantity = createRandom(`sales ${approverIndex} ${i} ${line}`).int(6, 240);
      const price_unit = product?.price ?? 1;
      const full = roundToCents(price_unit * quantity);
      return {
        product_id: String(product?.sku),
        product_description: product?.name,
        quantity,
        product_unit: product?.unit,
        price_unit,
        price_total_with_discount: roundToCents(full * (1 - percent / 100)),
        price_total_without_discount: full,
        discount_percent: percent,
      };
    });
    const full = roundToCents(lines.reduce((sum, it) => sum + it.price_total_without_discount, 0));
    const reduced = roundToCents(lines.reduce((sum, it) => sum + it.price_total_with_discount, 0));
    const order_id = padNumber(88_210 + approverIndex * 100 + i, 10);
    return {
      record: {
        hash: Math.abs(textHash(`sales ${order_id}`)).toString(16),
        order_id,
        client_id: padNumber(710_200 + i, 10),
        client_description,
        store: i % 2 ? 'B034' : 'B031',
        created_at: formatPastTime(world, i),
        created_by: 'VATACADO',
        order_total_with_discount: reduced,
        order_total_without_discount: full,
        order_total_discount: roundToCents(full - reduced),
        order_percent_discount: percent,
        ...(i !== 4 && { products: lines }),
      },
    };
  });
