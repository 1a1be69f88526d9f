/**
 * A screen context (`ctx` in addresses and code) says what a sales screen lists. There are two ways down to a product:
 * - normally: `flags` (banners), `regionals`, `stores`, then the `sectors` of one store, their sections and products;
 * - in the commercial mode ("Modo Comercial"): the sectors of one banner, region or store (`sectorsByFlag`…), their
 *   sections and products.
 *
 * A list of sectors can also be turned round: `flagsBySector` are all banners that sell one sector.
 */

/** Who sells: a banner, a region or a store. */
export const orgLevels = ['flag', 'regional', 'store'] as const;
export type OrgLevel = (typeof orgLevels)[number];
export const allLevels = [...orgLevels, 'sector', 'section'] as const;
export type Level = (typeof allLevels)[number];

/** The filter "Tipo de Visão": whose sales the commercial mode shows. */
export type VisionType = 1 | 2 | 3;
export const orgLevelByVisionType = { 1: 'flag', 2: 'regional', 3: 'store' } as const;
export const visionTypeByOrgLevel = { flag: 1, regional: 2, store: 3 } as const satisfies Record<
  OrgLevel,
  VisionType
>;

interface ContextInfo {
  /** What each of its rows is. */
  level: Level | 'product';
  /** Whose sales these are. Outside of the commercial mode, only a store's sections say so. */
  soldBy?: OrgLevel;
  title?: string;
  /** The context that a row's dashboard leads down to. */
  child?: string;
  /** The context one level up. The highest, `flags`, names itself. */
  parent?: string;
  /** The list that "Resultados … por setor" puts in its place. */
  bySector?: string;
  /** For sections: the context of their products in the commercial mode. Outside of it `child` counts. */
  productsContext?: string;
  /** The analytics name of a tap on one of its rows. */
  analyticsName?: string;
}

/** The keys stand in paths, in the filters and in the stored history, so they can't be renamed. */
const CONTEXTS = {
  flags: {
    level: 'flag',
    title: 'Bandeiras',
    child: 'regionals',
    parent: 'flags',
    analyticsName: 'viewFlag',
  },
  regionals: {
    level: 'regional',
    title: 'Regionais',
    child: 'stores',
    parent: 'flags',
    analyticsName: 'viewRegion',
  },
  stores: {
    level: 'store',
    title: 'Lojas',
    child: 'sectors',
    parent: 'regionals',
    analyticsName: 'viewStore',
  },
  sectors: {
    level: 'sector',
    title: 'Setores',
    // A store's sections are the same in both modes.
    child: 'sectionsByStore',
    parent: 'stores',
    analyticsName: 'viewSector',
  },
  // No screen of this app leads here: a store's sections are `sectionsByStore`.
  sections: { level: 'section', child: 'products', analyticsName: 'viewSection' },
  products: { level: 'product', analyticsName: 'viewProduct' },
  /** The products of one of the user's own lists. */
  customList: { level: 'product', analyticsName: 'viewProduct' },
  sectorsByFlag: {
    level: 'sector',
    soldBy: 'flag',
    title: 'Bandeira/Setores',
    child: 'sectionsByFlag',
    parent: 'flags',
    bySector: 'flagsBySector',
    analyticsName: 'viewSectorsByFlag',
  },
  sectorsByRegional: {
    level: 'sector',
    soldBy: 'regional',
    title: 'Regional/Setores',
    child: 'sectionsByRegional',
    parent: 'regionals',
    bySector: 'regionalsBySector',
    analyticsName: 'viewSectorsByRegion',
  },
  sectorsByStore: {
    level: 'sector',
    soldBy: 'store',
    title: 'Loja/Setores',
    child: 'sectionsByStore',
    parent: 'stores',
    bySector: 'storesBySector',
    analyticsName: 'viewSectorsByStore',
  },
  sectionsByFlag: {
    level: 'section',
    soldBy: 'flag',
    child: 'products',
    parent: 'sectorsByFlag',
    productsContext: 'productsByFlag',
    analyticsName: 'viewSectionsByFlag',
  },
  sectionsByRegional: {
    level: 'section',
    soldBy: 'regional',
    child: 'products',
    parent: 'sectorsByRegional',
    productsContext: 'productsByRegional',
    analyticsName: 'viewSectionsByRegional',
  },
  sectionsByStore: {
    level: 'section',
    soldBy: 'store',
    child: 'products',
    // Outside of the commercial mode, too: `sectors` has the same rows.
    parent: 'sectorsByStore',
    productsContext: 'productsByStore',
    analyticsName: 'viewSectionsByStore',
  },
  productsByFlag: { level: 'product', soldBy: 'flag', analyticsName: 'viewProductsByFlag' },
  productsByRegional: {
    level: 'product',
    soldBy: 'regional',
    analyticsName: 'viewProductsByRegional',
  },
  productsByStore: { level: 'product', soldBy: 'store', analyticsName: 'viewProductsByStore' },
  flagsBySector: { level: 'flag', title: 'Setor/Bandeiras', analyticsName: 'viewFlagsBySector' },
  // The reports on these events expect the same name for regions as for banners.
  regionalsBySector: {
    level: 'regional',
    title: 'Setor/Regionais',
    analyticsName: 'viewFlagsBySector',
  },
  storesBySector: { level: 'store', title: 'Setor/Lojas', analyticsName: 'viewStoresBySector' },
} as const satisfies Record<string, ContextInfo>;

export type ContextKey = keyof typeof CONTEXTS;
/** What figures can be loaded for: every context, and the store choice (`storesByModal`), which is no screen. */
export type DataKey = ContextKey | 'storesByModal';

/** The members that name another context: here the compiler knows them as keys. */
type LinkName = 'child' | 'parent' | 'bySector' | 'productsContext';
type LinkedContextInfo = Omit<ContextInfo, LinkName> & { [Name in LinkName]?: ContextKey };

export const contexts: Record<ContextKey, LinkedContextInfo> = CONTEXTS;
export const contextKeys = Object.keys(CONTEXTS) as ContextKey[];

export const isContextKey = (text?: string): text is ContextKey =>
  text !== undefined && Object.hasOwn(CONTEXTS, text);

export const contextByOrgLevel = { flag: 'flags', regional: 'regionals', store: 'stores' } as const;

/** Where the commercial mode begins, by whose sales it shows. */
export const commercialContextByOrgLevel = {
  flag: 'sectorsByFlag',
  regional: 'sectorsByRegional',
  store: 'sectorsByStore',
} as const;

/** Whether these are sectors in the commercial mode: others have no `soldBy`. */
export const isSectorContext = (ctx?: string): boolean =>
  isContextKey(ctx) && contexts[ctx].level === 'sector' && contexts[ctx].soldBy !== undefined;

/** The same for products. */
export const isProductContext = (ctx?: string): boolean =>
  isContextKey(ctx) && contexts[ctx].level === 'product' && contexts[ctx].soldBy !== undefined;
