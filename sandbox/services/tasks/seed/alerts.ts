import { onShelf, weeklySales } from '../../../group/shelf';
import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

/** An age between 10 minutes and nearly two days, so that some run out today. */
const recent = ({ random }: Shop) => random.int(10, 46 * HOUR_MINUTES);

/**
 * Lost-sale alerts (`apv`): products that sold less than expected, or that were ordered online and not delivered. `FRC`
 * and `FRCC` are the online channels.
 */
export function lostSales(shop: Shop, count: number): void {
  const { random, store } = shop;
  shop.times(count, (i) => {
    const product = shop.product();
    const expected = weeklySales(store, product);
    shop.add(
      'apv',
      recent(shop),
      {
        origin: i % 5 === 3 ? 'FRC' : i % 5 === 4 ? 'FRCC' : 'APV',
        qty_sale: random.int(0, Math.floor(expected / 3)),
        minimum_qty_sale: expected,
        qtd_undelivered: random.int(1, 4),
        lost_sales: random.int(1, 6),
      },
      product,
    );
  });
}

/** Alerts (`are`) on online orders that left without an item, or with another one in its place. */
export function onlineRuptures(shop: Shop, count: number): void {
  const { random } = shop;
  shop.times(count, (i) => {
    const substitute = shop.product();
    const is_product_replaced = i % 3 === 1;
    const undelivered = random.int(1, 3);
    shop.add('are', recent(shop), {
      origin: i % 2 ? 'FRCC' : 'FRC',
      is_product_replaced,
      ...(is_product_replaced && {
        substitute_product_ean: String(substitute.ean ?? ''),
        substitute_product_sku: String(substitute.sku),
      }),
      qty_sale: is_product_replaced ? undelivered : random.int(0, 2),
      qtd_undelivered: undelivered,
      lost_sales: random.int(1, 5),
    });
  });
}

/** Alerts (`asv`) on products that haven't sold for days. */
export function withoutSale(shop: Shop, count: number): void {
  const { random } = shop;
  shop.times(count, (i) => {
    shop.add('asv', random.int(HOUR_MINUTES, 6.6 * DAY_MINUTES), {
      origin: i % 3 === 2 ? 'JASV' : 'ASV',
      ...(i !== 1 && { last_sale_date: shop.ago(random.int(8, 60) * DAY_MINUTES).toISOString() }),
      last_product_replacement_date: shop.ago(random.int(10, 70) * DAY_MINUTES).toISOString(),
    });
  });
}

/** Where restocking tasks come from: other kinds of tasks, and screens of the app. */
const RESTOCKING_ORIGINS = 'CM APV ANE LCM ARE ADP ASV CP LP AMV EM AG RG'.split(' ');

/** Restocking tasks (`rg`): products that are missing on the shelf. */
export function restocking(shop: Shop, count: number): void {
  const { random, store, world } = shop;
  shop.times(count, (i) => {
    const product = shop.product();
    const { stockInventory, promotionType } = onShelf(world, store, product);
    shop.add(
      'rg',
      recent(shop),
      {
        origin: RESTOCKING_ORIGINS[i % RESTOCKING_ORIGINS.length],
        flag_no_stock: Number(stockInventory) <= 0,
        flag_promo: promotionType !== '',
        flag_date_critical: random.chance(0.15),
        last_product_replacement_date: shop.ago(random.int(1, 9) * DAY_MINUTES).toISOString(),
        last_product_replacement_amount: product.pack * random.int(1, 4),
      },
      product,
    );
  });
}

const REASONS = ['Difícil acesso para o cliente', 'Estava sem preço', 'Produto exposto errado'];

/** Alerts that the store has answered in the last week, some of them today. */
export function answeredAlerts(shop: Shop, count: number): void {
  const { random } = shop;
  shop.times(count, (i) => {
    const created =
      i % 3 === 0 ? random.int(30, 9 * HOUR_MINUTES) : random.int(HOUR_MINUTES, 7 * DAY_MINUTES);
    const closed = shop.closed(created * random.next(), i % 9 === 8 ? 'CANCELED' : 'COMPLETED');
    const found = random.chance(0.6);
    shop.add(random.pick(['apv', 'rg', 'rg', 'are', 'asv']), created, {
      ...closed,
      product_was_gondola: found,
      // A product that isn't on the shelf gets a restocking task.
      ...(found ? { reason: random.pick(REASONS) } : { create_rg_task: true }),
    });
  });
}
