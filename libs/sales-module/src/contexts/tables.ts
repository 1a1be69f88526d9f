import { type ContextKey, contextKeys, contexts, type Level } from './screen-contexts';

/**
 * screen-contexts.ts as tables for other apps, under the names that these know. This app's own screens use
 * `resolveScreen`; only those of products read `idxProductsByCtx`.
 */

/** One member of all contexts that have it, by context. */
function column<Value = ContextKey>(name: keyof (typeof contexts)[ContextKey]) {
  const entries = contextKeys.flatMap((key) => {
    const value = contexts[key][name];
    return value === undefined ? [] : [[key, value]];
  });
  return Object.fromEntries(entries) as Partial<Record<string, Value>>;
}

/** The contexts of a level in the commercial mode: only these have `soldBy`. */
const commercial = (level: string) =>
  contextKeys.filter((key) => contexts[key].level === level && contexts[key].soldBy !== undefined);

export const basicContexts: ContextKey[] = ['flags', 'regionals', 'stores'];
export const sectorContexts = commercial('sector');
export const sectionContexts = commercial('section');
export const productContexts = commercial('product');

/** In the order of screen-contexts.ts. */
const byVision = ([flag, regional, store]: ContextKey[]) =>
  ({ 1: flag, 2: regional, 3: store }) as Record<1 | 2 | 3, ContextKey>;

export const contextByVisionType = byVision(basicContexts);
export const sectorByCtx = byVision(sectorContexts);
export const sectionByCtx = byVision(sectionContexts);
export const idxProductsByCtx = byVision(productContexts);
export const ctxBySector = byVision(['flagsBySector', 'regionalsBySector', 'storesBySector']);
/** Some apps know the same table by this name. */
export const idxCtxBySector = ctxBySector;

export const flowTopic = column<string>('title');
export const logByContext = column<string>('analyticsName');
/** By context, and not by vision type as in `ctxBySector`. */
export const ctxBySectorMap = column('bySector');
export const sectionToProduct = column('productsContext');
export const currentNextCtx = column('child');
export const prevCtx = column('parent');
/** Like `prevCtx`, but only outside of the commercial mode, and with the products. */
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
  ...Object.fromEntries(sectionContexts.map((key) => [key, 'sectionId'])),
  // A list of sectors is opened with the id of whose sectors these are.
  ...Object.fromEntries(sectorContexts.map((key) => [key, `${contexts[key].soldBy}Id`])),
};
