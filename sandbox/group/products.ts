import { createRandom, textHash } from '../server/random';
import type { Shape } from '../services/pictures/shapes';
import { type Goods, type Section, sections } from './catalogue';
import { createEan13 } from './document-numbers';

/** A product of the group, whatever the store. */
export interface Product {
  sku: number;
  /** Nothing for the few that have no bar code. */
  ean?: number;
  name: string;
  brand: string;
  section: string;
  sector: string;
  group: string;
  subgroup: string;
  price: number;
  /** "KG" when sold by weight. */
  unit: 'UN' | 'KG';
  shape: Shape;
  /** In pieces. A pack has a bar code of its own. */
  packSize: number;
  packEan: number;
  trait?: Trait;
}

/** Products that every store has, one of each oddity, which the services play; tests ask for them by these names. */
export const traits = [
  'plain',
  'weighed',
  'inactive',
  'soldOut',
  'negativeStock',
  'withoutEan',
  'withoutPicture',
  'unknownAtTill',
  'onOffer',
  'offerSwitchedOff',
  'tillPriceDiffers',
  'packOfTwelve',
  'longName',
  'suppliedByMaker',
  'suppliedSameDay',
  'suppliedFromStock',
  'suppliedOtherwise',
  'unmovable', // the ERP refuses its movements
] as const;
export type Trait = (typeof traits)[number];

const PRODUCT_COUNT = 2000;
/** The first products of the list are sold in every store. */
const SOLD_EVERYWHERE = 200;
const LONG_NAME = 'Cesta de Café da Manhã com Pães, Geleia e Frutas Secas 1,2kg';

/** Each variety in each size, of each brand: the products that a section can have. */
function combinations({ goods, brands }: Section) {
  // The first brand comes first, so that a section that is cut short still has all its goods. Goods by weight have no
  // sizes: they come once for each variety, with the first brand.
  const all: { goods: Goods; variety: string; size: string; brand: string }[] = [];
  for (const brand of brands)
    for (const size of [0, 1, 2, 3])
      for (const it of goods)
        for (const variety of it.varieties)
          if (it.sizes[size] ?? (size === 0 && brand === brands[0]))
            all.push({ goods: it, variety, size: it.sizes[size] ?? 'kg', brand });
  return all;
}

/** Takes a product of each section in turn until there are enough. */
function createProducts(): Product[] {
  const shelves = sections.map((section) => ({ section, items: combinations(section) }));
  const products: Product[] = [];
  for (let row = 0; products.length < PRODUCT_COUNT; row++) {
    const before = products.length;
    for (const { section, items } of shelves) {
      const item = items[row];
      if (item && products.length < PRODUCT_COUNT)
        products.push(createProduct(section, item, products.length));
    }
    if (products.length === before) break;
  }
  return products;
}

function createProduct(
  section: Section,
  { goods, variety, size, brand }: ReturnType<typeof combinations>[number],
  index: number,
): Product {
  // Any other number would change what every product costs.
  const random = createRandom(index + 77);
  const isWeighed = size === 'kg';
  // Each size costs more than the one before.
  const sizeFactor = 1 + Math.max(0, goods.sizes.indexOf(size)) * 0.65;
  // A bar code begins with its country and its maker.
  const company = 1000 + (Math.abs(textHash(brand)) % 9000);
  const code = String(index + 10).padStart(5, '0');
  const price = goods.price * sizeFactor * (0.9 + random.next() * 0.3);
  return {
    sku: 1_000_000 + index * 37 + random.int(0, 30),
    ean: Number(createEan13(`789${company}${code}`)),
    name: [goods.name, variety, ...(isWeighed ? [] : [brand, size])].join(' '),
    brand: brand.toUpperCase(),
    section: section.name,
    sector: section.sector,
    group: goods.name.toUpperCase(),
    subgroup: variety.toUpperCase(),
    // Prices end in 9 cents.
    price: (Math.floor(price * 10) * 10 + 9) / 100,
    unit: isWeighed ? 'KG' : 'UN',
    shape: goods.shape,
    packSize: random.pick([6, 12, 12, 24]),
    // The numbers of packs begin above those of single pieces.
    packEan: Number(createEan13(`789${company}${String(index + 50_000)}`)),
  };
}

function withTraits(products: Product[]): Product[] {
  const candidates = products.slice(0, SOLD_EVERYWHERE).filter(({ unit }) => unit === 'UN');
  for (const trait of traits) {
    const product =
      trait === 'weighed' ? products.find(({ unit }) => unit === 'KG') : candidates.shift();
    if (!product) continue;
    product.trait = trait;
    if (trait === 'withoutEan') product.ean = undefined;
    if (trait === 'longName') product.name = LONG_NAME;
    if (trait === 'packOfTwelve') product.packSize = 12;
  }
  return products;
}

export const products = withTraits(createProducts());

const bySku = new Map(products.map((it) => [it.sku, it]));
/** Products by bar code, their own or their pack's. Those without one are under 0, which no search may find. */
const byEan = new Map(
  products.flatMap((it) => [[it.packEan, it] as const, [it.ean ?? 0, it] as const]),
);

export const findProductBySku = (sku: string | number) => bySku.get(Number(sku));
export const findProductByEan = (ean: string | number) => byEan.get(Number(ean) || -1);
export const findProductByTrait = (trait: Trait) =>
  products.find((it) => it.trait === trait) as Product;

const rangesByStore = new Map<string, Set<Product>>();

/** About 400 of a store's products: those of all stores, and every ninth of the others, beginning at one of its own. */
function getProductRange(storeId: string): Set<Product> {
  let range = rangesByStore.get(storeId);
  if (!range) {
    const first = Math.abs(textHash(storeId));
    range = new Set(
      products.filter((_, index) => index < SOLD_EVERYWHERE || (index + first) % 9 === 0),
    );
    rangesByStore.set(storeId, range);
  }
  return range;
}

/** Every store sells all products of this section, so that the app's list of their sales has more than one page. */
const LONGEST_SECTION = 'BISCOITOS';

export const isSoldIn = (storeId: string, product: Product) =>
  product.section === LONGEST_SECTION || getProductRange(storeId).has(product);

/** Those that its tasks and invoices are about. Most of the longest section is left out: it would crowd out the rest. */
export const getProductsOfStore = (storeId: string): Product[] => [...getProductRange(storeId)];
