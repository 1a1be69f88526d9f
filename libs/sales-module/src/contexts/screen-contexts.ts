/** 1 banners, 2 regions, 3 stores. */
export type Vision = 1 | 2 | 3;
export type Level = 'flag' | 'regional' | 'store' | 'sector' | 'section';

type Kind =
  | 'owner'
  | 'sector'
  | 'section'
  | 'product'
  /** The owners of one sector. */
  | 'bySector';

interface ScreenContext {
  kind: Kind;
  /** The vision type whose figures it shows, where there is one for each. */
  vision?: Vision;
  /** Name of its path parameter. */
  parameter?: `${Level}Id`;
  title?: string;
  /** What a list's row leads to, and what the list hangs under. */
  next?: string;
  above?: string;
  /** What it becomes with results by sector. */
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
    kind: 'owner',
    vision: 1,
    parameter: 'flagId',
    title: 'Bandeiras',
    next: 'regionals',
    above: 'flags',
    view: 'viewFlag',
  },
  regionals: {
    kind: 'owner',
    vision: 2,
    parameter: 'regionalId',
    title: 'Regionais',
    next: 'stores',
    above: 'flags',
    view: 'viewRegion',
  },
  stores: {
    kind: 'owner',
    vision: 3,
    parameter: 'storeId',
    title: 'Lojas',
    next: 'sectors',
    above: 'regionals',
    view: 'viewStore',
  },
  sectors: {
    kind: 'sector',
    parameter: 'sectorId',
    title: 'Setores',
    next: 'sectionsByStore',
    above: 'stores',
    view: 'viewSector',
  },
  sections: { kind: 'section', next: 'products', view: 'viewSection' },
  products: { kind: 'product', view: 'viewProduct' },
  customList: { kind: 'product', view: 'viewProduct' },
  sectorsByFlag: {
    kind: 'sector',
    vision: 1,
    parameter: 'flagId',
    title: 'Bandeira/Setores',
    next: 'sectionsByFlag',
    above: 'flags',
    bySector: 'flagsBySector',
    view: 'viewSectorsByFlag',
  },
  sectorsByRegional: {
    kind: 'sector',
    vision: 2,
    parameter: 'regionalId',
    title: 'Regional/Setores',
    next: 'sectionsByRegional',
    above: 'regionals',
    bySector: 'regionalsBySector',
    view: 'viewSectorsByRegion',
  },
  sectorsByStore: {
    kind: 'sector',
    vision: 3,
    parameter: 'storeId',
    title: 'Loja/Setores',
    next: 'sectionsByStore',
    above: 'stores',
    bySector: 'storesBySector',
    view: 'viewSectorsByStore',
  },
  sectionsByFlag: {
    kind: 'section',
    vision: 1,
    parameter: 'sectionId',
    next: 'products',
    above: 'sectorsByFlag',
    products: 'productsByFlag',
    view: 'viewSectionsByFlag',
  },
  sectionsByRegional: {
    kind: 'section',
    vision: 2,
    parameter: 'sectionId',
    next: 'products',
    above: 'sectorsByRegional',
    products: 'productsByRegional',
    view: 'viewSectionsByRegional',
  },
  sectionsByStore: {
    kind: 'section',
    vision: 3,
    parameter: 'sectionId',
    next: 'products',
    above: 'sectorsByStore',
    products: 'productsByStore',
    view: 'viewSectionsByStore',
  },
  productsByFlag: { kind: 'product', vision: 1, view: 'viewProductsByFlag' },
  productsByRegional: { kind: 'product', vision: 2, view: 'viewProductsByRegional' },
  productsByStore: { kind: 'product', vision: 3, view: 'viewProductsByStore' },
  flagsBySector: { kind: 'bySector', vision: 1, view: 'viewFlagsBySector' },
  // One name for both, as the reports on these events expect it.
  regionalsBySector: { kind: 'bySector', vision: 2, view: 'viewFlagsBySector' },
  storesBySector: { kind: 'bySector', vision: 3, view: 'viewStoresBySector' },
} satisfies Record<string, ScreenContext>;

export type ContextKey = keyof typeof CONTEXTS;
/** The store choice has rows of its own, but no screen and no filters. */
export type DataKey = ContextKey | 'storesByModal';

const screenContexts: Record<ContextKey, ScreenContext> = CONTEXTS;
export const contextKeys = Object.keys(CONTEXTS) as ContextKey[];

export const isContextKey = (text?: string): text is ContextKey =>
  text !== undefined && Object.hasOwn(CONTEXTS, text);

/** One column of the table, for the contexts that have it. */
function column<Value = ContextKey>(name: keyof ScreenContext) {
  const entries = contextKeys.flatMap((key) => {
    const value = screenContexts[key][name];
    return value === undefined ? [] : [[key, value]];
  });
  return Object.fromEntries(entries) as Partial<Record<string, Value>>;
}

const named = (kind: Kind) =>
  contextKeys.filter((key) => {
    const { kind: own, vision } = screenContexts[key];
    return own === kind && vision !== undefined;
  });

export const basicContexts = named('owner');
/** Those of the commercial view; the sectors of one store are not among them. */
export const sectorContexts = named('sector');
export const sectionContexts = named('section');
export const productContexts = named('product');

const byVision = (contexts: ContextKey[]) => {
  const [flag, regional, store] = contexts as [ContextKey, ContextKey, ContextKey];
  return { 1: flag, 2: regional, 3: store };
};

export const contextByVisionType = byVision(basicContexts);
export const sectorByCtx = byVision(sectorContexts);
export const sectionByCtx = byVision(sectionContexts);
export const idxProductsByCtx = byVision(productContexts);
export const ctxBySector = byVision(named('bySector'));
export const idxCtxBySector = ctxBySector;
export const levelByVisionType = { 1: 'flag', 2: 'regional', 3: 'store' } as const;

export const flowTopic = column<string>('title');
export const logByContext = column<string>('view');
export const ctxBySectorMap = column('bySector');
export const sectionToProduct = column('products');
export const currentNextCtx = column('next');
export const prevCtx = column('above');
export const prevContext: Partial<Record<string, ContextKey>> = {
  regionals: 'flags',
  stores: 'regionals',
  sectors: 'stores',
  products: 'sectors',
};

/** The path parameter that names an entity, by its level or by the context that lists it. */
export const toCtxIdMap: Partial<Record<string, `${Level}Id`>> = {
  flag: 'flagId',
  regional: 'regionalId',
  store: 'storeId',
  sector: 'sectorId',
  section: 'sectionId',
  ...Object.fromEntries(
    [...sectionContexts, ...sectorContexts].map((key) => [key, screenContexts[key].parameter]),
  ),
};

export const isSectorContext = (ctx?: string) => sectorContexts.includes(ctx as ContextKey);
export const isSectionContext = (ctx?: string) => sectionContexts.includes(ctx as ContextKey);
export const isProductContext = (ctx?: string) => productContexts.includes(ctx as ContextKey);
