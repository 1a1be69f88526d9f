import { getStoreProduct, weeklySales } from '../../../group/store-products';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/** Up to nearly two days, so that some run out today. */
const recentAge = ({ random }: TaskSeeder) => random.int(10, 46 * MINUTES_PER_HOUR);

/** Lost-sale alerts (`apv`): products that sold less than expected, or that were ordered online and not delivered. */
export function addLostSales(seeder: TaskSeeder, count: number): void {
  const { random, store } = seeder;
  seeder.times(count, (i) => {
    const product = seeder.nextProduct();
    const expected = weeklySales(store, product);
    seeder.addOfAge(
      'apv',
      recentAge(seeder),
      {
        origin: i % 5 === 3 ? 'FRC' : i % 5 === 4 ? 'FRCC' : 'APV',
        qty_sale: random.int(0, Math.floor(expected / 3)),
        minimum_qty_sale: expected,
        qtd_undelivered: random.int(1, 4),
        lost_sales: random.int(1, 6), // visits of online shoppers
      },
      product,
    );
  });
}

/** Alerts (`are`) on online orders that left without an item, or with another one in its place. */
export function addIncompleteOrders(seeder: TaskSeeder, count: number): void {
  const { random } = seeder;
  seeder.times(count, (i) => {
    const substitute = seeder.nextProduct();
    const is_product_replaced = i % 3 === 1;
    const undelivered = random.int(1, 3);
    seeder.addOfAge('are', recentAge(seeder), {
      origin: i % 2 ? 'FRCC' : 'FRC',
      is_product_replaced,
      ...(is_product_replaced && {
        substitute_product_ean: String(substitute.ean ?? ''),
        substitute_product_sku: String(substitute.sku),
      }),
      // No screen shows `qty_sale` of a replaced product.
      qty_sale: is_product_replaced ? undelivered : random.int(0, 2),
      qtd_undelivered: undelivered,
      lost_sales: random.int(1, 5), // visits of online shoppers
    });
  });
}

/** Alerts (`asv`) on products that haven't sold for days. Some come from a job of the service (`JASV`). */
export function addProductsWithoutSales(seeder: TaskSeeder, count: number): void {
  const { random } = seeder;
  seeder.times(count, (i) => {
    // Some run out today: there is a week for them.
    seeder.addOfAge('asv', random.int(MINUTES_PER_HOUR, 6.6 * MINUTES_PER_DAY), {
      origin: i % 3 === 2 ? 'JASV' : 'ASV',
      // One product has never been sold.
      ...(i !== 1 && {
        last_sale_date: seeder.minutesAgo(random.int(8, 60) * MINUTES_PER_DAY).toISOString(),
      }),
      last_product_replacement_date: seeder
        .minutesAgo(random.int(10, 70) * MINUTES_PER_DAY)
        .toISOString(),
    });
  });
}

/** Where restocking tasks come from. The app names each of these codes in `origin2Desc`. */
const RESTOCKING_ORIGINS = 'CM APV ANE LCM ARE ADP ASV CP LP AMV EM AG RG'.split(' ');

/** Restocking tasks (`rg`): products that are missing on the shelf. */
export function addRestocking(seeder: TaskSeeder, count: number): void {
  const { random, store, world } = seeder;
  seeder.times(count, (i) => {
    const product = seeder.nextProduct();
    const { stockInventory, promotionType } = getStoreProduct(world, store, product);
    seeder.addOfAge(
      'rg',
      recentAge(seeder),
      {
        origin: RESTOCKING_ORIGINS[i % RESTOCKING_ORIGINS.length],
        flag_no_stock: Number(stockInventory) <= 0,
        flag_promo: promotionType !== '',
        flag_date_critical: random.chance(0.15),
        last_product_replacement_date: seeder
          .minutesAgo(random.int(1, 9) * MINUTES_PER_DAY)
          .toISOString(),
        last_product_replacement_amount: product.packSize * random.int(1, 4),
      },
      product,
    );
  });
}

const REASONS = ['Difícil acesso para o cliente', 'Estava sem preço', 'Produto exposto errado'];

/** Alerts that the store has answered in the last week, some of them today. */
export function addClosedAlerts(seeder: TaskSeeder, count: number): void {
  const { random } = seeder;
  seeder.times(count, (i) => {
    const age =
      i % 3 === 0
        ? random.int(30, 9 * MINUTES_PER_HOUR)
        : random.int(MINUTES_PER_HOUR, 7 * MINUTES_PER_DAY);
    const closed = seeder.closedMinutesAgo(
      age * random.next(),
      i % 9 === 8 ? 'CANCELED' : 'COMPLETED',
    );
    const found = random.chance(0.6);
    seeder.addOfAge(random.pick(['apv', 'rg', 'rg', 'are', 'asv']), age, {
      ...closed,
      product_was_gondola: found,
      // A product that isn't on the shelf gets a restocking task.
      ...(found ? { reason: random.pick(REASONS) } : { create_rg_task: true }),
    });
  });
}
