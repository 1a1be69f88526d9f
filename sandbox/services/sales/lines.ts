import { type Product, products } from '../../group/products';
import { hasProduct, weeklySales } from '../../group/shelf';
import { DAY_MS, startOfStoreDay, storeDay } from '../../server/dates';
import { createRandom, textHash } from '../../server/random';
import type { SalesStore, Section } from './places';
import { sectionNamed } from './places';

/**
 * What one store sells of one product on a usual day, at the till or in another way (`type`). All sales figures are sums
 * of these lines.
 */
export interface Line {
  place: SalesStore;
  product: Product;
  section: Section;
  type: string;
  description: string;
  units: number;
  price: number;
  margin: number;
  /** Units of a usual day of last year; none in stores that have opened since. */
  before: number;
}

/** Ways in which few products are sold. */
const RARE = ['centralized_sale', 'other', 'external_sales', 'telesales', 'wholesale'];
/** The kinds of invoices for each way of selling. */
const DESCRIPTIONS: Record<string, string[]> = {
  pdv: ['CUPOM FISCAL', 'NOTA FISCAL DO CAIXA', 'AUTOATENDIMENTO'],
  digital: ['APLICATIVO', 'SITE', 'RETIRADA EM LOJA'],
  wholesale: ['VENDA PARA EMPRESAS'],
  centralized_sale: ['ENTREGA DO CENTRO'],
  other: ['CONVENIO', 'CESTA DE FIM DE ANO'],
  external_sales: ['VENDEDOR EXTERNO'],
  telesales: ['CENTRAL DE ATENDIMENTO'],
};

/** The section whose products are all sold online in every store. The app's list of them has more than one page. */
const WHOLE_SECTION = 'BISCOITOS';

export const isSoldOnline = ({ store }: SalesStore, product: Product) =>
  product.section === WHOLE_SECTION || hasProduct(store, product);

const linesByStore = new Map<string, { place: SalesStore; lines: Line[] }>();

export function linesOf(place: SalesStore): Line[] {
  const { id } = place.store;
  const known = linesByStore.get(id);
  if (known?.place === place) return known.lines;
  // A new world has new stores, which sell what the old ones did.
  const lines = known
    ? known.lines.map((line) => ({ ...line, place }))
    : products.filter((it) => isSoldOnline(place, it)).flatMap((it) => linesOn(place, it));
  linesByStore.set(id, { place, lines });
  return lines;
}

function linesOn(place: SalesStore, product: Product): Line[] {
  const random = createRandom(`online ${place.store.id}/${product.sku}`);
  const isNew = Math.abs(textHash(place.store.id)) % 19 === 0;
  const usual = weeklySales(place.store, product) / 3;
  const ways = [{ type: 'pdv', share: 0.7 }];
  if (random.chance(0.5)) ways.push({ type: 'digital', share: 0.4 });
  if (random.chance(0.12)) ways.push({ type: random.pick(RARE), share: 1.5 });
  return ways.map(({ type, share }) => {
    const units = usual * share * (0.5 + random.next());
    return {
      place,
      product,
      section: sectionNamed(product.section),
      type,
      description: random.pick(DESCRIPTIONS[type] ?? ['']),
      units,
      price: product.price * (type === 'wholesale' ? 0.88 : 1),
      margin: 0.14 + random.next() * 0.2,
      before: isNew ? 0 : units * (0.7 + random.next() * 0.5),
    };
  });
}

/** How much busier than usual a store's day is; weekends are. */
function dayFactor({ store }: SalesStore, day: Date): number {
  const weekday = day.getUTCDay();
  const usual = weekday === 6 ? 1.4 : weekday === 0 ? 1.2 : 0.9;
  return usual * (0.85 + createRandom(`${store.id} ${storeDay(day)}`).next() * 0.3);
}

const OPENS = 7;
const CLOSES = 22;

/** The share of a day's sales that is made by an hour of it. */
export function shareOfDay(hour: number): number {
  const open = Math.min(Math.max(hour - OPENS, 0), CLOSES - OPENS) / (CLOSES - OPENS);
  // A few sales are there before the doors open: online orders of the night.
  return 0.04 + 0.96 * open;
}

export interface Period {
  /** The first moment of its first day. */
  from: Date;
  now: Date;
}

/** The usual days that a store has had in a period: whole ones, and today as far as it has come. */
export function daysOf(place: SalesStore, { from, now }: Period, share: number): number {
  const today = startOfStoreDay(now).getTime();
  let days = dayFactor(place, now) * share;
  for (let day = from.getTime(); day < today; day += DAY_MS)
    days += dayFactor(place, new Date(day));
  return days;
}
