/*
 * Builds an approver's waiting purchase orders, one for each entry of `LENGTHS`, whose index also
 * picks the supplier, the terms and the members left out. Items are made first and the order's
 * value is summed from them, even for the order that then goes out without its items.
 */
import { products } from '../../../group/products';
import { createRandom } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import {
  type ApprovalSeed,
  COMPANIES,
  formatComingDay,
  formatPastTime,
  GROUP_COMPANIES,
  padNumber,
} from './seed';

const TERMS = ['30 dias', '28/35/42 dias', 'À vista', '60 dias'];

/** How many items each order has. One is as long as orders get. */
const LENGTHS = [3, 1, 120, 2, 6, 4, 1];

const COST_IN_PERCENT_OF_PRICE = 62;

/** Orders to suppliers that wait for an approver. Some lack members, as the service's own records do. */
export const purchaseOrders: ApprovalSeed = ({ world, approverIndex, random }) =>
  LENGTHS.map((length, i) => {
    const items = Array.from({ length }, (_, line) => {
      const product = products[(i * 40 + line * 3) % products.length];
      // Has its own seed for each line, so a changed length doesn't shift what `random` picks for
      // `createdBy`.
      const quantity = createRandom(`${approverIndex} ${i} ${line}`).int(2, 60) * 6;
      // Price times percent is already in cents: 9.99 gives 619.38, rounded to 619, so 6.19.
      const priceUnit = Math.round((product?.price ?? 1) * COST_IN_PERCENT_OF_PRICE) / 100;
      return {
        productDescription: product?.name,
        productId: padNumber(product?.sku ?? 0, 18),
        priceTotal: roundToCents(priceUnit * quantity),
        priceUnit,
        quantity,
        ...(line % 4 !== 3 && { deliveryDate: formatComingDay(world, 4 + line) }),
        store: 'B031',
      };
    });
    // Sums of fractions can drift, hence the second rounding below.
    const total = items.reduce((sum, { priceTotal }) => sum + priceTotal, 0);
    return {
      record: {
        category: 'purchaseOrder',
        orderId: String(4_500_081_300 + approverIndex * 100 + i),
        supplierName: COMPANIES[i],
        supplierCod: padNumber(300_412 + i * 17, 10),
        ...(i !== 3 && { companyName: GROUP_COMPANIES[i % 2] }),
        orderValue: roundToCents(total),
        ...(i !== 1 && { currency: 'BRL' }),
        createdAt: formatPastTime(world, i + 1),
        createdBy: random.pick(['JSAMPAIO', 'RQUEIROZ']),
        termOfPayment: TERMS[i % TERMS.length],
        ...(i !== 6 && { items }),
      },
    };
  });
