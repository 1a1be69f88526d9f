import { plusDays, storeDay } from '../../../server/dates';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/** In how many days products expire. One has expired two days ago. */
const DAYS_UNTIL_EXPIRY = [-2, 1, 20, 50, 5, 12];

/** Alerts (`av`) on products that expire soon, from the product consult (`CM`) or from a job of the service (`JAV`). */
export function addExpiryAlerts(seeder: TaskSeeder, count: number): void {
  const { random } = seeder;
  seeder.times(count, (i) => {
    const hasBrigade = i % 3 !== 2;
    seeder.addOfAge('av', random.int(30, 46 * MINUTES_PER_HOUR), {
      origin: i % 2 ? 'CM' : 'JAV',
      date_validity: seeder
        .inDays(DAYS_UNTIL_EXPIRY[i % DAYS_UNTIL_EXPIRY.length] ?? 1)
        .toISOString(),
      ...(hasBrigade && {
        date_brigade: seeder.minutesAgo(random.int(4, 25) * MINUTES_PER_DAY).toISOString(),
        validity_quantity: random.int(4, 36),
      }),
    });
  });
}

/** Alerts (`amv`) on expired products whose sale a till has stopped. The tills' own origin is `EMP`. */
export function addExpiredAtTill(seeder: TaskSeeder, count: number): void {
  const { random } = seeder;
  seeder.times(count, (i) => {
    const ticket = { pos_id: random.int(1, 18), id: random.int(100_000, 999_999) };
    const [cashier] = seeder.pickWorker();
    const whole = {
      ticket,
      cashier: { name: cashier },
      authorized: { name: 'Marina Araújo' },
    };
    // Some tills tell who was there, some only the receipt's number, and some nothing.
    const checkout_meta = [whole, { ticket }, undefined][i % 3];
    seeder.addOfAge('amv', random.int(10, 30 * MINUTES_PER_HOUR), {
      origin: i % 4 === 3 ? 'EMP' : 'AMV',
      ...(checkout_meta && { checkout_meta }),
    });
  });
}

/**
 * Old stock to be sold off (`lp`). The `toolEntries` wait in a list of their own until somebody makes tasks of them.
 */
export function addClearances(seeder: TaskSeeder, count: number, { toolEntries = 0 } = {}): void {
  const { random, world } = seeder;
  // The service writes a last day as a day of UTC.
  const endOfDay = new Date(`${storeDay(world.startedAt)}T23:59:00.000Z`);
  const terms = (isFromAging: boolean) => ({
    origin: isFromAging ? 'ABI' : 'LP',
    is_repeated: random.chance(0.3), // the product has been on clearance before
    start_stock: random.int(20, 180),
    promo_discount: random.pick([20, 30, 40, 50]),
    start_at: seeder.minutesAgo(random.int(2, 12) * MINUTES_PER_DAY),
    // Sales of old stock (`ABI`) end today, the others later.
    end_at: isFromAging ? endOfDay : plusDays(world.startedAt, random.int(2, 15)),
  });
  seeder.times(count + toolEntries, (i) => {
    const isTool = i >= count;
    const task = seeder.addOfAge('lp', random.int(MINUTES_PER_HOUR, 40 * MINUTES_PER_HOUR), {
      ...terms(i % 4 === 0),
      internal_status: i % 3 ? 'NOT_VIEWED' : 'VIEWED',
      ...(isTool && { category: 'tool', state: 'IS_TOOL' }),
    });
    // The price for old stock, which every clearance has.
    task.aging_price = (task.current_price * 0.7).toFixed(2);
  });
}
