import { type Product, products } from '../../group/products';
import { hasProduct, weeklySales } from '../../group/store-products';
import { DAY_MS, startOfStoreDay, storeDay } from '../../server/dates';
import { createRandom, textHash } from '../../server/random';
import type { SalesStore, Section } from './sales-stores';
import { findSection } from './sales-stores';

/**
 * What one store sells of one product on a usual day, at the till or in another way (`type`). All sales figures are
 * sums of these lines.
 */
export interface SalesLine {
  salesStore: SalesStore;
  product: Product;
  section: Section;
  type: string;
  description: string;
  unitsPerDay: number;
  price: number;
  margin: number;
  /** 0 in stores that have opened since. */
  unitsPerDayLastYear: number;
}

const RARE_TYPES = ['centralized_sale', 'other', 'external_sales', 'telesales', 'wholesale'];
const INVOICE_DESCRIPTIONS: Record<string, string[]> = {
  pdv: ['CUPOM FISCAL', 'NOTA FISCAL DO CAIXA', 'AUTOATENDIMENTO'],
  digital: ['APLICATIVO', 'SITE', 'RETIRADA EM LOJA'],
  wholesale: ['VENDA PARA EMPRESAS'],
  centralized_sale: ['ENTREGA DO CENTRO'],
  other: ['CONVENIO', 'CESTA DE FIM DE ANO'],
  external_sales: ['VENDEDOR EXTERNO'],
  telesales: ['CENTRAL DE ATENDIMENTO'],
};

const linesByStore = new Map<string, { salesStore: SalesStore; lines: SalesLine[] }>();

export function getSalesLines(salesStore: SalesStore): SalesLine[] {
  const { id } = salesStore.store;
  const cached = linesByStore.get(id);
  if (cached?.salesStore === salesStore) return cached.lines;
  // A new world has new stores, which sell what the old ones did.
  const lines = cached
    ? cached.lines.map((line) => ({ ...line, salesStore }))
    : products
        .filter((it) => hasProduct(salesStore.store, it))
        .flatMap((it) => createLines(salesStore, it));
  linesByStore.set(id, { salesStore, lines });
  return lines;
}

function createLines(salesStore: SalesStore, product: Product): SalesLine[] {
  const random = createRandom(`online ${salesStore.store.id}/${product.sku}`);
  const hasOpenedThisYear = Math.abs(textHash(salesStore.store.id)) % 19 === 0;
  // All these factors are made up: the figures only have to look real.
  const usualUnits = weeklySales(salesStore.store, product) / 3;
  const channels = [{ type: 'pdv', factor: 0.7 }];
  if (random.chance(0.5)) channels.push({ type: 'digital', factor: 0.4 });
  if (random.chance(0.12)) channels.push({ type: random.pick(RARE_TYPES), factor: 1.5 });
  return channels.map(({ type, factor }) => {
    const unitsPerDay = usualUnits * factor * (0.5 + random.next());
    return {
      salesStore,
      product,
      section: findSection(product.section),
      type,
      description: random.pick(INVOICE_DESCRIPTIONS[type] ?? ['']),
      unitsPerDay,
      price: product.price * (type === 'wholesale' ? 0.88 : 1),
      margin: 0.14 + random.next() * 0.2,
      unitsPerDayLastYear: hasOpenedThisYear ? 0 : unitsPerDay * (0.7 + random.next() * 0.5),
    };
  });
}

/** How much busier than usual a store's day is; weekends are. */
function getDayFactor({ store }: SalesStore, day: Date): number {
  const weekday = new Date(storeDay(day)).getUTCDay();
  const usualFactor = weekday === 6 ? 1.4 : weekday === 0 ? 1.2 : 0.9;
  return usualFactor * (0.85 + createRandom(`${store.id} ${storeDay(day)}`).next() * 0.3);
}

const OPENING_HOUR = 7;
const CLOSING_HOUR = 22;

/** The share of a day's sales that is made by an hour of it. */
export function shareOfDay(hour: number): number {
  const openHours = CLOSING_HOUR - OPENING_HOUR;
  const hoursOpen = Math.min(Math.max(hour - OPENING_HOUR, 0), openHours);
  // A few sales are there before the doors open: online orders of the night.
  return 0.04 + 0.96 * (hoursOpen / openHours);
}

export interface Period {
  /** The first moment of its first day. */
  from: Date;
  until: Date;
}

/** The usual days that a store has had in a period: whole ones, and of the last day this `share`. */
export function countUsualDays(
  salesStore: SalesStore,
  { from, until }: Period,
  share: number,
): number {
  const lastDay = startOfStoreDay(until).getTime();
  let days = getDayFactor(salesStore, until) * share;
  for (let day = from.getTime(); day < lastDay; day += DAY_MS)
    days += getDayFactor(salesStore, new Date(day));
  return days;
}
