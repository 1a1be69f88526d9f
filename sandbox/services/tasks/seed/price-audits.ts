import { roundToCents } from '../../../server/round-to-cents';
import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

/** The price lists, as the service numbers them. */
const NORMAL = 1;
/** The price from some quantity on. */
const APD = 2;
const CLUB = 3;
const BANNER = 4;

/** The price lists that have changed: each one alone, and several at once. */
const CHANGES = [
  [NORMAL],
  [APD],
  [CLUB],
  [NORMAL, CLUB],
  [NORMAL, APD],
  [NORMAL],
  [BANNER, NORMAL],
];

/** Where a task has the old and the new price of a list. It has none for the banner's list. */
const FIELD: Record<number, string> = {
  [NORMAL]: 'price_pdv_current',
  [APD]: 'price_pdv_apd',
  [CLUB]: 'price_pdv_club',
};

/** Audits (`lcm`) of prices that have changed, which are compared with the labels on the shelf. */
export function priceAudits(shop: Shop, count: number, { closed = 0 } = {}): void {
  const { random } = shop;
  shop.times(count + closed, (i) => {
    const isClosed = i >= count;
    const age = random.int(20, isClosed ? 7 * DAY_MINUTES : 40 * HOUR_MINUTES);
    const price_types = CHANGES[i % CHANGES.length] ?? [NORMAL];
    const is_price_increased = random.chance(0.5);
    const task = shop.add('lcm', age, {
      category: 'audit',
      origin: 'LCM',
      price_types,
      is_price_increased,
      is_promo: random.chance(0.3),
      is_inactive: random.chance(0.06),
      is_OF3: random.chance(0.15),
      ...(isClosed && { ...shop.closed(age / 3), is_label_wright: true }),
    });
    const old = task.current_price * (is_price_increased ? 0.9 : 1.12);
    for (const type of price_types) {
      const discount = type === NORMAL ? 1 : 0.93;
      const field = FIELD[type];
      if (!field) continue;
      task[`${field}_old`] = roundToCents(old * discount);
      task[`${field}_new`] = roundToCents(task.current_price * discount);
    }
    // The service knows no section and no brand of some products.
    if (i === 4) {
      delete task.section;
      delete task.brand;
    }
  });
}
