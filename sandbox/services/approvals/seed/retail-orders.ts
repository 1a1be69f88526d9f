import { products } from '../../../group/products';
import { createRandom, textHash } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import { type ApprovalSeed, COMPANIES, formatComingDay, formatPastTime, padNumber } from './seed';

/** Retail orders that wait for an approver. One is blocked by a colleague; some lack members. */
export const retailOrders: ApprovalSeed = ({ world, approverIndex }) =>
  COMPANIES.slice(0, 6).map((client_description, i) => {
    const lines = Array.from({ length: 1 + ((i * 3) % 7) }, (_, line) => {
      const product = products[(i * 25 + line * 7) % products.length];
      const quantity = createRandom(`retail ${approverIndex} ${i} ${line}`).int(1, 40);
      // 70 % of the selling price, in whole cents.
      const price_unit = Math.round((product?.price ?? 1) * 70) / 100;
      return {
        product_description: product?.name,
        product_id: String(product?.sku),
        quantity,
        product_unit: product?.unit === 'KG' ? 'KG' : 'CX',
        price_unit,
        price_total: roundToCents(price_unit * quantity),
      };
    });
    const order_id = padNumber(123 + approverIndex * 100 + i, 10);
    return {
      record: {
        order_id,
        hash: Math.abs(textHash(`retail ${order_id}`)).toString(16),
        ...(i !== 4 && { client_description }),
        client_id: padNumber(300_412 + i * 17, 10),
        store: i % 2 ? 'B034' : 'B031',
        order_value: roundToCents(lines.reduce((sum, it) => sum + it.price_total, 0)),
        order_quantity_products: lines.length,
        created_at: formatPastTime(world, i + 1),
        shipping_date: formatComingDay(world, 2 + i),
        created_by: 'MRPONDRA',
        payment_condition: '30 dias',
        // For how many days the order lasts, and the stock that is there.
        dde_order: 12 + i,
        dde_current: 18 + i,
        ...(i !== 5 && { products: lines }),
      },
      ...(i === 1 && { refusal: { status: 412, body: { blocked_by: 'JSAMPAIO' } } }),
    };
  });
