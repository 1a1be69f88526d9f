import {
  type DataKey,
  idIn,
  numberIn,
  type SalesFacts,
  type ScopeIds,
  UserPerm,
} from '@mobile/sales-module';

export const controllerNames = [
  'flagSalesByAllFlags',
  'flagSalesByFlag',
  'regionalSalesByRegionals',
  'regionalSalesByFlag',
  'storeSalesByFlag',
  'storeSalesByRegional',
  'storeSalesByStores',
  'storeSalesBySector',
  'sectorSalesByFlag',
  'sectorSalesByRegional',
  'sectorSalesByStore',
  'sectionSalesByFlag',
  'sectionSalesByRegional',
  'sectionSalesByStore',
  'productSalesByFlagAndSector',
  'productSalesByRegionalAndSector',
  'productSalesByStoreAndSector',
  'flagSalesBySector',
  'regionalSalesBySector',
  'customProductListDetail',
] as const;

export type ControllerName = (typeof controllerNames)[number];

const { general, director, regional, manager, comercial } = UserPerm;

/** What the rules below go by, in their words. */
function look({ entry, filters, path, url, ids, histContext, ...facts }: SalesFacts) {
  const { commercialMode, resultContextBySector, resultStoresBySector, visionType } = filters.all;
  const isOn = (word: string) => path.includes(word);
  const { context: ctx, by, id: pathId } = url;
  return {
    ...facts,
    perm: entry.perm,
    isScope: (...scopes: string[]) => scopes.includes(entry.perm ?? ''),
    entry,
    ctx,
    by,
    pathId,
    isCtx: (...contexts: string[]) => contexts.includes(ctx ?? ''),
    isOn,
    ids,
    id: {
      flag: numberIn(ids.flag),
      regional: numberIn(ids.regional),
      store: numberIn(ids.store),
      sector: numberIn(ids.sector),
      section: numberIn(ids.section),
    },
    last: (context: string) => idIn(histContext, context),
    commercial: commercialMode,
    bySector: commercialMode && resultContextBySector,
    sectorStores: resultStoresBySector,
    vision: visionType,
    /** 0 stands for no banner: a question without one would be about all. */
    defaultFlag: numberIn(entry.flagIdDefaultStore) ?? 0,
  };
}

type Look = ReturnType<typeof look>;

/** The ids that a data set is loaded with, or nothing where it isn't wanted. */
const rules: Record<ControllerName, (at: Look) => ScopeIds | false | undefined> = {
  flagSalesByAllFlags: (at) => at.isScope(general) && {},

  flagSalesByFlag: (at) =>
    (at.isScope(director) || at.isCtx('sectorsByFlag') || at.commercial) && {
      flagsId: at.isScope(comercial) ? [at.defaultFlag] : (at.entry.flags ?? []),
    },

  regionalSalesByRegionals: (at) =>
    at.isScope(regional) && { regionalsId: at.entry.regionals ?? [] },

  regionalSalesByFlag(at) {
    const ofDefaultFlag = at.commercial && at.vision === 2;
    const isList = at.isCtx('sectorsByRegional') || at.by === 'customList';
    const isWanted =
      (at.isScope(general, director) && at.isCtx('regionals') && at.pathId) ||
      (at.last('flags') && !at.isCtx('sectorsByRegional') && !at.isScope(regional)) ||
      (ofDefaultFlag && (isList || at.isOn('filter')));
    if (!isWanted) return false;
    const isOfDefaultFlag = (ofDefaultFlag && isList) || (at.commercial && at.isOn('filter'));
    return { flagId: isOfDefaultFlag ? at.defaultFlag : at.flagId || at.id.flag || 0 };
  },

  storeSalesByFlag: (at) =>
    at.isScope(general, director, regional, comercial) && { flagId: at.defaultFlag },

  storeSalesByRegional(at) {
    // A store that was chosen directly brings its region along, though nobody went through that.
    const isList = (at.isCtx('stores') && at.pathId) || at.id.regional;
    const isStart = at.isScope(regional) && at.isCtx('regionals');
    const isWanted =
      (at.isScope(general, director, regional) && isList) || isStart || at.last('regionals');
    if (at.commercial || !isWanted) return false;
    const isBelow = at.isOn('dashboard') || at.isCtx('sectors');
    const regionalId = at.id.regional || (isBelow ? at.last('regionals') : numberIn(at.pathId));
    return { regionalId: regionalId || firstRegion(at) || 0 };
  },

  storeSalesByStores: (at) =>
    at.isScope(manager) &&
    (at.isCtx('stores', 'sectors') || at.isOn('products')) && { storesId: at.entry.stores },

  storeSalesBySector(at) {
    const isOfStoresView = at.isCtx('sectors') && at.sectorStores;
    if (!isOfStoresView && !(at.bySector && at.vision === 3)) return false;
    if (at.bySector) {
      const sectorId = at.id.sector || at.last('sectorsByStore') || at.sectorId;
      return { flagId: at.defaultFlag, sectorId };
    }
    const sectorId = at.id.sector || at.last('sectors') || numberIn(at.pathId) || 0;
    return { flagId: at.id.flag || (at.last('flags') ?? 0), sectorId };
  },

  sectorSalesByFlag(at) {
    const isWanted =
      (at.isCtx('sectorsByFlag') &&
        (at.isOn('list') || (at.isOn('dashboard') && at.last('sectorsByFlag')))) ||
      (at.commercial && at.vision === 1) ||
      (at.isCtx('sectionsByFlag') && at.isOn('list'));
    if (!isWanted) return false;
    const namesFlag = ['list', 'dashboard', 'participation'].some(at.isOn) && at.ids.flag;
    return { flagId: (!at.isScope(comercial) && namesFlag && at.id.flag) || at.defaultFlag };
  },

  sectorSalesByRegional(at) {
    if (!at.isCtx('sectorsByRegional') && !(at.commercial && at.vision === 2)) return false;
    const isWide = at.isOn('dashboard') || at.isOn('products') || at.bySector;
    const fromEntry = isWide ? at.entry.regionals?.[0] : undefined;
    return { regionalId: at.id.regional || fromEntry || at.last('regionals') || 0 };
  },

  sectorSalesByStore(at) {
    const isWanted =
      at.isCtx('sectionsByStore', 'sectorsByStore', 'sectors') ||
      at.isOn('products') ||
      at.bySector;
    if (!isWanted) return false;
    const fromHistory =
      at.isOn('dashboard') ||
      at.isOn('products') ||
      (at.sectorStores && at.isCtx('sectors')) ||
      at.bySector ||
      (at.commercial && at.vision === 3) ||
      (at.isOn('participation') && at.isCtx('sectors'));
    const other = fromHistory ? String(at.last('stores') ?? '') : at.pathId;
    return { storeId: at.ids.store ?? other };
  },

  sectionSalesByFlag: (at) =>
    isSectionPath(at, 'flag', 'sectorsByFlag', 'sectionsByFlag') && {
      flagId: at.id.flag ?? 0,
      sectorId: at.id.sector ?? 0,
    },

  sectionSalesByRegional: (at) =>
    isSectionPath(at, 'regional', 'sectorsByRegional', 'sectionsByRegional') && {
      regionalId: at.id.regional ?? 0,
      sectorId: at.id.sector ?? 0,
    },

  sectionSalesByStore: (at) =>
    isSectionPath(at, 'store', 'sectorsByStore', 'sections') && {
      storeId: at.id.store ?? 0,
      sectorId: at.id.sector ?? 0,
    },

  productSalesByFlagAndSector: (at) =>
    (at.isStoreChoiceOpen || isProductPath(at, 'flag', 'sectionsByFlag')) && {
      flagId: (at.isScope(comercial) ? at.defaultFlag : at.id.flag) ?? 0,
      sectorId: at.id.sector ?? 0,
      sectionId: at.id.section ?? 0,
    },

  productSalesByRegionalAndSector: (at) =>
    (at.isStoreChoiceOpen || isProductPath(at, 'regional', 'sectionsByRegional')) && {
      regionId: at.id.regional ?? 0,
      sectorId: at.id.sector ?? 0,
      sectionId: at.id.section ?? 0,
    },

  productSalesByStoreAndSector(at) {
    const isOfStore =
      at.isOn('products') &&
      !['sectionsByFlag', 'sectionsByRegional'].includes(at.by ?? '') &&
      (!at.commercial || at.vision === 3);
    if (!at.isStoreChoiceOpen && !isOfStore) return false;
    const other = at.isOn('products') ? numberIn(at.pathId) : at.last('sectors');
    return {
      storeId: at.id.store ?? 0,
      sectorId: at.id.sector ?? other,
      sectionId: at.id.section ?? 0,
    };
  },

  flagSalesBySector: (at) => at.bySector && { sectorId: at.id.sector ?? 0 },

  regionalSalesBySector: (at) => at.bySector && at.vision === 2 && { sectorId: at.id.sector ?? 0 },

  customProductListDetail(at) {
    const queryValue = numberIn(at.pathId);
    if (!at.hashList || !queryValue) return false;
    const queryParam = { 1: 'flagId', 2: 'regionId', 3: 'storeId' }[at.vision] ?? 'storeId';
    return { hash: at.hashList, queryParam, queryValue };
  },
};

const firstRegion = (at: Look) => at.isScope(regional) && at.entry.regionals?.[0];

const isSectionPath = (at: Look, owner: 'flag' | 'regional' | 'store', ...words: string[]) =>
  Boolean(at.ids[owner] && at.ids.sector) && words.some(at.isOn);

const isProductPath = (at: Look, owner: 'flag' | 'regional', by: string) =>
  at.isOn('products') && at.by === by && Boolean(at.ids.sector && at.ids.section && at.ids[owner]);

export type ControllerPlan = Partial<Record<ControllerName, ScopeIds>>;

/** The data sets that are loaded at a place, with their ids. */
export function controllerPlan(facts: SalesFacts): ControllerPlan {
  const at = look(facts);
  const plan: ControllerPlan = {};
  for (const name of controllerNames) {
    const ids = rules[name](at);
    if (ids) plan[name] = ids;
  }
  return plan;
}

/** The same wherever the screen stands. */
const FIXED: Partial<Record<DataKey, ControllerName>> = {
  sectors: 'sectorSalesByStore',
  sections: 'sectionSalesByStore',
  customList: 'customProductListDetail',
  products: 'productSalesByStoreAndSector',
  productsByFlag: 'productSalesByFlagAndSector',
  productsByRegional: 'productSalesByRegionalAndSector',
  productsByStore: 'productSalesByStoreAndSector',
  sectorsByFlag: 'sectorSalesByFlag',
  sectorsByRegional: 'sectorSalesByRegional',
  sectorsByStore: 'sectorSalesByStore',
  sectionsByFlag: 'sectionSalesByFlag',
  sectionsByRegional: 'sectionSalesByRegional',
  sectionsByStore: 'sectionSalesByStore',
  flagsBySector: 'flagSalesBySector',
  regionalsBySector: 'regionalSalesBySector',
  storesBySector: 'storeSalesBySector',
};

/** The data set that a screen of this context shows. */
export function pickController(facts: SalesFacts, context: DataKey): ControllerName | undefined {
  const perm = facts.entry.perm;
  switch (context) {
    case 'flags':
      return perm === general ? 'flagSalesByAllFlags' : 'flagSalesByFlag';
    case 'regionals':
      return perm === regional ? 'regionalSalesByRegionals' : 'regionalSalesByFlag';
    case 'stores':
      return storesOf(facts);
    case 'storesByModal':
      return perm === general || perm === director ? 'storeSalesByFlag' : storesOf(facts);
    default:
      return FIXED[context];
  }
}

function storesOf({ entry, filters, path, url }: SalesFacts): ControllerName {
  const isOn = (...contexts: string[]) =>
    contexts.includes(url.context ?? '') || path.includes('products');
  if (filters.all.commercialMode) return 'storeSalesByFlag';
  if (entry.perm === comercial && isOn('stores', 'sectorsByStore', 'sectors')) {
    return 'storeSalesByFlag';
  }
  if (entry.perm === manager && isOn('stores', 'sectors')) return 'storeSalesByStores';
  return 'storeSalesByRegional';
}
