import { roundToCents } from '../../../server/round-to-cents';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/** The price lists, as the service numbers them. */
const NORMAL = 1;
/** The price from some quantity on. */
const APD = 2;
const CLUB = 3;
const BANNER = 4;

/** The price lists that have changed: one alone, or several at once. */
const CHANGED_LISTS = [
  [NORMAL],
  [APD],
  [CLUB],
  [NORMAL, CLUB],
  [NORMAL, APD],
  [NORMAL],
  [BANNER, NORMAL],
];

/** Where a task has the old and the new price of a list. It has none for the banner's list. */
const PRICE_FIELDS: Record<number, string> = {
  [NORMAL]: 'price_pdv_current',
  [APD]: 'price_pdv_apd',
  [CLUB]: 'price_pdv_club',
};

/** Audits (`lcm`) of prices that have changed, which are compared with the labels on the shelf. */
export function addPriceAudits(seeder: TaskSeeder, count: number, { closed = 0 } = {}): void {
  const { random } = seeder;
  seeder.times(count + closed, (i) => {
    const isClosed = i >= count;
    const minutesOld = random.int(20, isClosed ? 7 * MINUTES_PER_DAY : 40 * MINUTES_PER_HOUR);
    const price_types = CHANGED_LISTS[i % CHANGED_LISTS.length] ?? [NORMAL];
    const is_price_increased = random.chance(0.5);
    const task = seeder.addOfAge('lcm', minutesOld, {
      category: 'audit',
      origin: 'LCM',
      price_types,
      is_price_increased,
      is_promo: random.chance(0.3),
      is_inactive: random.chance(0.06),
      is_OF3: random.chance(0.15),
      ...(isClosed && { ...seeder.closedMinutesAgo(minutesOld / 3), is_label_wright: true }),
    });
    const old = task.current_price * (is_price_increased ? 0.9 : 1.12);
    for (const type of price_types) {
      const discount = type === NORMAL ? 1 : 0.93;
      const field = PRICE_FIELDS[type];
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
