import { findProductByEan, findProductBySku, type Product, products } from '../group/products';
import { getStoreProduct, hasProduct, weeklySales } from '../group/store-products';
import { type Store, stores } from '../group/stores';
import { erpDay, plusDays } from '../server/dates';
import { createRandom } from '../server/random';
import type { Service, ServiceRequest } from '../server/service';
import type { World } from '../server/world';

type ProductQuery = Record<string, string | number | boolean | undefined>;

function findProduct({ ean, sku, description }: ProductQuery, store: Store): Product | undefined {
  const name = String(description ?? '').toLowerCase();
  const found = ean
    ? findProductByEan(String(ean))
    : sku
      ? findProductBySku(String(sku))
      : products.find((it) => name && it.name.toLowerCase() === name);
  return hasProduct(store, found) ? found : undefined;
}

/** What the staff last collected of the product's expiry dates, if anything. */
function createBrigadeFigures(world: World, store: Store, { sku }: Product) {
  const random = createRandom(`brigade ${store.id}/${sku}`);
  if (random.chance(0.4)) {
    const none = { brigadeDate: '00000000', brigadeValidity: '00000000' };
    return { ...none, brigadeCreateQty: '0', brigadeSaleQty: '0' };
  }
  const created = random.int(6, 40);
  return {
    brigadeDate: erpDay(plusDays(world.startedAt, -random.int(2, 20))),
    brigadeValidity: erpDay(plusDays(world.startedAt, random.int(1, 60))),
    brigadeCreateQty: String(created),
    brigadeSaleQty: String(random.int(0, created)),
  };
}

function createMinimumFigures(store: Store, product: Product) {
  const random = createRandom(`minimum ${store.id}/${product.sku}`);
  const sales = weeklySales(store, product);
  return {
    actualMinimum: String(product.packSize * random.int(1, 4)),
    forecastValue: (sales * 1.1).toFixed(3),
    averageMonthDailySale: (sales / 7).toFixed(3),
    breakQuantity: String(random.int(0, 5)),
    salesHistory: random.chance(0.95) ? '1' : '0',
  };
}

const PACK = 'FD';

function findOne({ world, body }: ServiceRequest) {
  const store = stores(world).get(body.store);
  const product = store && findProduct(body, store);
  if (!product) return undefined;
  const isPack = body.unit === PACK || Number(body.ean) === product.packEan;
  return {
    ...(body.brigade && createBrigadeFigures(world, store, product)),
    ...(body.minimumStock && createMinimumFigures(store, product)),
    ...getStoreProduct(world, store, product),
    ...(isPack && { ean: product.packEan, saleUnit: PACK }),
    // When asked for by the piece or kilo, it comes in packs of one.
    ...(body.unit && !isPack && { packingQuantity: '1' }),
  };
}

const findNeighbours = (world: World, store: Store, product: Product) =>
  [...stores(world).values()]
    .filter((it) => it.region_id === store.region_id && it.flag_id === store.flag_id)
    .filter((it) => it.id !== store.id && it.format_id === store.format_id)
    .filter((it) => hasProduct(it, product));

function listNeighbours({ world, body }: ServiceRequest) {
  const store = stores(world).get(body.store);
  const product = findProductBySku(body.sku);
  if (!store || !product) return [];
  return findNeighbours(world, store, product).map((it) => ({
    sku: product.sku,
    description: `${it.id} - ${it.Nome}`,
    qtdy: getStoreProduct(world, it, product).stockInventory,
    unit: product.unit,
  }));
}

/** The products of a store, with its prices and stock. */
export const material: Service = {
  base: '/svc/material',
  withToken: {
    'POST /v1/find/one': findOne,
    'POST /v1/find/stockNeighborhood': listNeighbours,
  },
};
