import { erpDay, erpTime, plusDays } from '../server/dates';
import { createRandom, type Random } from '../server/random';
import { perWorld, type World } from '../server/world';
import { isSoldIn, type Product } from './products';
import type { Store } from './stores';

const NO_DATE = '00000000';

const formatAmount = (value: number) => value.toFixed(2);

/** A product as one store has it, with its prices, stock and last delivery there. */
export function getStoreProduct(world: World, store: Store, product: Product) {
  const { trait, unit } = product;
  const random = createProductRandom(store, product);
  const sales = weeklySales(store, product);
  const hasOffer = isOnOffer(trait, random);
  const regularPrice = product.price;
  // An offer is about a fifth cheaper, and ends in 9 cents.
  const currentPrice = hasOffer ? Math.floor(regularPrice * 8.2) / 10 + 0.09 : regularPrice;
  const cost = regularPrice * (0.62 + random.next() * 0.12);
  const stock = stockOf(product, random, sales);
  const delivery = plusDays(world.startedAt, -random.int(1, 12));
  // How many pieces a customer has to take for a lower price; 0 if there is no such price.
  const cheaperFrom = hasOffer || !random.chance(0.15) ? 0 : random.pick([3, 6]);
  return {
    sku: product.sku,
    ean: product.ean ?? '',
    longName: product.name,
    shortName: product.name.slice(0, 24).toUpperCase(),
    imageUrl: getPictureUrl(world, product),
    skuDizezuvu: String(product.sku % 1_000_000),
    storeCode: store.id,
    storeName: store.Nome,
    inactive: trait === 'inactive',
    weightVariable: unit === 'KG',
    brandName: product.brand,
    sectorValue: product.sector,
    sectionValue: product.section,
    groupValue: product.group,
    subgroupValue: product.subgroup,
    // Any number, the same for all products of a group.
    generalGroup: String(100 + (product.group.length % 12)),
    curve: random.pick(['A', 'A', 'B', 'B', 'C']),
    basicUnit: unit,
    saleUnit: unit,
    purchaseUnit: unit === 'KG' ? 'CX' : 'FD',
    packingQuantity: String(product.packSize),
    priceCurrent: formatAmount(currentPrice),
    priceRegular: formatAmount(regularPrice),
    pricePmz: formatAmount(cost * 1.12),
    clubPrice: formatAmount(random.chance(0.3) ? currentPrice * 0.95 : 0),
    priceStartingAt: formatAmount(cheaperFrom ? currentPrice * 0.92 : 0),
    quantityStartingAt: String(cheaperFrom),
    marginCurrent: formatAmount((1 - cost / currentPrice) * 100),
    marginRegular: formatAmount((1 - cost / regularPrice) * 100),
    promotionStartDate: hasOffer ? erpDay(plusDays(world.startedAt, -random.int(1, 5))) : NO_DATE,
    promotionEndDate: hasOffer ? erpDay(plusDays(world.startedAt, random.int(2, 9))) : NO_DATE,
    promotionType: hasOffer ? 'OFERTA' : '',
    stockInventory: unit === 'KG' ? stock.toFixed(3) : String(stock),
    stockDaysCurrent: String(Math.max(0, Math.round((stock / sales) * 7))),
    storage: '0001',
    orderFrequency: String(random.pick([1, 2, 3, 7])),
    invoiceEntryDate: erpDay(delivery),
    invoiceEntryTime: erpTime(new Date(delivery.getTime() - random.int(0, 300) * 60_000)),
    invoiceAmount: String(product.packSize * random.int(1, 6)),
    ...changes(world).get(`${store.id}/${product.sku}`),
  };
}

const createProductRandom = (store: Store, { sku }: Product) => createRandom(`${store.id}/${sku}`);

/** The dearer a product, the fewer. */
export function weeklySales(store: Store, product: Product): number {
  return Math.ceil(
    (40 / Math.sqrt(product.price)) * (0.4 + createProductRandom(store, product).next()),
  );
}

interface StoreProductChange {
  stockInventory?: string;
  priceCurrent?: string;
  /** The minimum stock that a request has set. Until then, the product service makes one up. */
  actualMinimum?: string;
}

/** What was changed since the start, by store and product. */
const changes = perWorld(() => new Map<string, StoreProductChange>());

export function updateStoreProduct(
  world: World,
  store: string,
  sku: number,
  change: StoreProductChange,
): void {
  const key = `${store}/${sku}`;
  changes(world).set(key, { ...changes(world).get(key), ...change });
}

export const getPictureUrl = (world: World, { sku }: Product) =>
  `${world.url}/svc/pictures/${sku}.svg`;

export const hasProduct = (store: Store, product?: Product): product is Product =>
  !!product && isSoldIn(store.id, product);

/** An `offerSwitchedOff` is an offer in the ERP, and only the tills have it switched off. */
function isOnOffer(trait: Product['trait'], random: Random): boolean {
  if (trait) return trait === 'onOffer' || trait === 'offerSwitchedOff';
  return random.chance(0.18);
}

function stockOf({ trait, unit }: Product, random: Random, sales: number): number {
  if (trait === 'soldOut') return 0;
  if (trait === 'negativeStock') return -random.int(2, 9);
  const weeks = random.next() * 3;
  // Tests rely on products with a trait, so every store has some in stock.
  const stock = trait ? sales + 4 : random.chance(0.06) ? 0 : sales * weeks;
  return unit === 'KG' ? Math.round(stock * 1000) / 1000 : Math.round(stock);
}
