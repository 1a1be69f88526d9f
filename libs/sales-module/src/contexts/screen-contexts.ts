/**
 * A screen context (`ctx` in addresses and code) says what a sales screen lists. There are two ways down to a product:
 * - the usual one: `flags` (banners), `regionals`, `stores`, then the `sectors` of one store, their sections and
 *   products;
 * - the commercial view ("Modo Comercial"): the sectors of one banner, region or store (`sectorsByFlag`…), their
 *   sections and products.
 *
 * A list of sectors can also be turned round: `flagsBySector` are all banners that sell one sector.
 */

/** Who sells: an owner of sales is a banner, a region or a store. */
export const owners = ['flag', 'regional', 'store'] as const;
export type Owner = (typeof owners)[number];
export type Level = Owner | 'sector' | 'section';

/** The filter "Tipo de Visão", whose sales the commercial view shows: 1 banners, 2 regions, 3 stores. */
export type Vision = 1 | 2 | 3;
export const levelByVisionType = { 1: 'flag', 2: 'regional', 3: 'store' } as const;
export const visionOf = { flag: 1, regional: 2, store: 3 } as const satisfies Record<Owner, Vision>;

interface ScreenContext {
  /** What each of its rows is. */
  level: Level | 'product';
  /** The commercial view alone: whose sectors, sections or products these are. */
  of?: Owner;
  title?: string;
  /** The context that a row's dashboard leads down to. */
  next?: string;
  /** The context one level up. There is none above the banners (`flags`), which name themselves. */
  above?: string;
  /** The list that takes its place when the user switches on "Resultados … por setor". */
  bySector?: string;
  /** For sections in the commercial view: the context of their products. */
  products?: string;
  /** The analytics name of a tap on one of its rows. */
  view?: string;
}

/**
 * All that the sales screens can show. The key stands in paths, in the filters and in the stored history, so it can't
 * be renamed.
 */
const CONTEXTS = {
  flags: {
    level: 'flag',
    title: 'Bandeiras',
    next: 'regionals',
    above: 'flags',
    view: 'viewFlag',
  },
  regionals: {
    level: 'regional',
    title: 'Regionais',
    next: 'stores',
    above: 'flags',
    view: 'viewRegion',
  },
  stores: {
    level: 'store',
    title: 'Lojas',
    next: 'sectors',
    above: 'regionals',
    view: 'viewStore',
  },
  sectors: {
    level: 'sector',
    title: 'Setores',
    next: 'sectionsByStore',
    above: 'stores',
    view: 'viewSector',
  },
  sections: { level: 'section', next: 'products', view: 'viewSection' },
  products: { level: 'product', view: 'viewProduct' },
  customList: { level: 'product', view: 'viewProduct' },
  sectorsByFlag: {
    level: 'sector',
    of: 'flag',
    title: 'Bandeira/Setores',
    next: 'sectionsByFlag',
    above: 'flags',
    bySector: 'flagsBySector',
    view: 'viewSectorsByFlag',
  },
  sectorsByRegional: {
    level: 'sector',
    of: 'regional',
    title: 'Regional/Setores',
    next: 'sectionsByRegional',
    above: 'regionals',
    bySector: 'regionalsBySector',
    view: 'viewSectorsByRegion',
  },
  sectorsByStore: {
    level: 'sector',
    of: 'store',
    title: 'Loja/Setores',
    next: 'sectionsByStore',
    above: 'stores',
    bySector: 'storesBySector',
    view: 'viewSectorsByStore',
  },
  sectionsByFlag: {
    level: 'section',
    of: 'flag',
    next: 'products',
    above: 'sectorsByFlag',
    products: 'productsByFlag',
    view: 'viewSectionsByFlag',
  },
  sectionsByRegional: {
    level: 'section',
    of: 'regional',
    next: 'products',
    above: 'sectorsByRegional',
    products: 'productsByRegional',
    view: 'viewSectionsByRegional',
  },
  sectionsByStore: {
    level: 'section',
    of: 'store',
    next: 'products',
    above: 'sectorsByStore',
    products: 'productsByStore',
    view: 'viewSectionsByStore',
  },
  productsByFlag: { level: 'product', of: 'flag', view: 'viewProductsByFlag' },
  productsByRegional: { level: 'product', of: 'regional', view: 'viewProductsByRegional' },
  productsByStore: { level: 'product', of: 'store', view: 'viewProductsByStore' },
  flagsBySector: { level: 'flag', title: 'Setor/Bandeiras', view: 'viewFlagsBySector' },
  // The reports on these events expect the same name for regions as for banners.
  regionalsBySector: { level: 'regional', title: 'Setor/Regionais', view: 'viewFlagsBySector' },
  storesBySector: { level: 'store', title: 'Setor/Lojas', view: 'viewStoresBySector' },
} as const satisfies Record<string, ScreenContext>;

export type ContextKey = keyof typeof CONTEXTS;
/** What figures can be loaded for: every context, and the store choice (`storesByModal`), which is no screen. */
export type DataKey = ContextKey | 'storesByModal';

/** The members that name another context: here the compiler knows them as keys. */
type Linked = 'next' | 'above' | 'bySector' | 'products';
type Known = Omit<ScreenContext, Linked> & { [Name in Linked]?: ContextKey };

export const contexts: Record<ContextKey, Known> = CONTEXTS;
export const contextKeys = Object.keys(CONTEXTS) as ContextKey[];

export const isContextKey = (text?: string): text is ContextKey =>
  text !== undefined && Object.hasOwn(CONTEXTS, text);

/** The contexts that list all banners, regions or stores. */
export const ownerContexts = { flag: 'flags', regional: 'regionals', store: 'stores' } as const;

/** The contexts that the commercial view begins with, by whose sales it shows. */
export const commercialContexts = {
  flag: 'sectorsByFlag',
  regional: 'sectorsByRegional',
  store: 'sectorsByStore',
} as const;

/** Whether these are sectors in the commercial view. */
export const isSectorContext = (ctx?: string): boolean =>
  isContextKey(ctx) && contexts[ctx].level === 'sector' && contexts[ctx].of !== undefined;

/** Whether these are products in the commercial view. */
export const isProductContext = (ctx?: string): boolean =>
  isContextKey(ctx) && contexts[ctx].level === 'product' && contexts[ctx].of !== undefined;
