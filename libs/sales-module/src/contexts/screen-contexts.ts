/** Who sells, from the whole banner down to one store. */
export const owners = ['flag', 'regional', 'store'] as const;
export type Owner = (typeof owners)[number];
export type Level = Owner | 'sector' | 'section';

/** 1 banners, 2 regions, 3 stores. */
export type Vision = 1 | 2 | 3;
export const levelByVisionType = { 1: 'flag', 2: 'regional', 3: 'store' } as const;
export const visionOf = { flag: 1, regional: 2, store: 3 } as const satisfies Record<Owner, Vision>;

interface ScreenContext {
  /** What each of its rows is. */
  level: Level | 'product';
  /** Whose figures they are in the commercial view. */
  of?: Owner;
  title?: string;
  /** What a list's row leads to, and what the list hangs under. */
  next?: string;
  above?: string;
  /** What it becomes with results by sector: the owners of one sector. */
  bySector?: string;
  /** Where a section leads in the commercial view. */
  products?: string;
  /** Analytics name of a tap on one of its rows. */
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
  // One name for both, as the reports on these events expect it.
  regionalsBySector: { level: 'regional', title: 'Setor/Regionais', view: 'viewFlagsBySector' },
  storesBySector: { level: 'store', title: 'Setor/Lojas', view: 'viewStoresBySector' },
} as const satisfies Record<string, ScreenContext>;

export type ContextKey = keyof typeof CONTEXTS;
/** The store choice has rows of its own, but no screen and no filters. */
export type DataKey = ContextKey | 'storesByModal';

type Linked = 'next' | 'above' | 'bySector' | 'products';
type Known = Omit<ScreenContext, Linked> & { [Name in Linked]?: ContextKey };

export const contexts: Record<ContextKey, Known> = CONTEXTS;
export const contextKeys = Object.keys(CONTEXTS) as ContextKey[];

export const isContextKey = (text?: string): text is ContextKey =>
  text !== undefined && Object.hasOwn(CONTEXTS, text);

/** The lists of those who sell. */
export const ownerContexts = { flag: 'flags', regional: 'regionals', store: 'stores' } as const;

/** What the commercial view of each begins with. */
export const commercialContexts = {
  flag: 'sectorsByFlag',
  regional: 'sectorsByRegional',
  store: 'sectorsByStore',
} as const;

/** The commercial lists of sectors, by banner, region and store. */
export const isSectorContext = (ctx?: string): boolean =>
  isContextKey(ctx) && contexts[ctx].level === 'sector' && contexts[ctx].of !== undefined;

/** The products of one section in the commercial view. */
export const isProductContext = (ctx?: string): boolean =>
  isContextKey(ctx) && contexts[ctx].level === 'product' && contexts[ctx].of !== undefined;
