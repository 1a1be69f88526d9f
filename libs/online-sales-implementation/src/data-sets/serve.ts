import {
  type DataKey,
  type DataSetIds,
  orgLevelByVisionType,
  parseWholeNumber,
  type QueryInput,
  UserPerm,
} from '@mobile/sales-module';

/**
 * Finds the figures that a screen needs. The same list (a screen context, such as `stores`) comes from different data
 * sets: a store manager gets the own stores, a regional manager those of the region, others those of a banner ("flag").
 */

/** The data sets of this module, by what they list and for whom: `storeSalesByFlag` are the stores of one banner. */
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

type Served = [ControllerName, DataSetIds];

/**
 * The banner that the user works for; 0 for none, since a question without a banner would be about all of them. Directors
 * may have their own store in a banner that somebody else directs: theirs is then the first one that they direct.
 */
function bannerOf({ perm, flags = [], flagIdDefaultStore }: QueryInput['userAccess']): number {
  const ofStore = parseWholeNumber(flagIdDefaultStore) ?? 0;
  return perm === UserPerm.director && !flags.includes(ofStore) ? (flags[0] ?? 0) : ofStore;
}

/** What decides where rows come from: the user's scope, the filters, and the ids in the address. */
function idsAndScope({ userAccess, filters, ids, hashList }: QueryInput) {
  const defaultFlag = bannerOf(userAccess);
  return {
    scope: userAccess.perm,
    entry: userAccess,
    hashList,
    all: filters.all,
    /** The store as it stands in the address, for the one request that takes a text. */
    storeText: ids.store,
    flag: parseWholeNumber(ids.flag),
    region: parseWholeNumber(ids.regional) ?? userAccess.regionals?.[0],
    store: parseWholeNumber(ids.store),
    sector: parseWholeNumber(ids.sector),
    section: parseWholeNumber(ids.section),
    defaultFlag,
    /** The banner in the address, or else the one that the user works for. */
    someFlag: parseWholeNumber(ids.flag) || defaultFlag,
  };
}

type IdsAndScope = ReturnType<typeof idsAndScope>;

/** A data set with its ids. Nothing if one of these isn't known: the rows would be somebody else's. */
function served(name: ControllerName, ids: DataSetIds): Served | undefined {
  return Object.values(ids).includes(undefined) ? undefined : [name, ids];
}

const storesOf = ({ scope, all, entry, region, someFlag, defaultFlag }: IdsAndScope) => {
  if (scope === UserPerm.manager) return served('storeSalesByStores', { storesId: entry.stores });
  const isWholeBanner = all.commercialMode || scope === UserPerm.comercial;
  if (isWholeBanner) return served('storeSalesByFlag', { flagId: defaultFlag });
  return region
    ? served('storeSalesByRegional', { regionalId: region })
    : served('storeSalesByFlag', { flagId: someFlag });
};

const sectorsOfStore = ({ storeText }: IdsAndScope) =>
  served('sectorSalesByStore', { storeId: storeText || undefined });

const sectionsOfStore = ({ store, sector }: IdsAndScope) =>
  served('sectionSalesByStore', { storeId: store, sectorId: sector });

const productsOfStore = ({ store, sector, section = 0 }: IdsAndScope) =>
  served('productSalesByStoreAndSector', { storeId: store, sectorId: sector, sectionId: section });

/** For each screen context the data set that has its rows, and the ids to load it with. */
const TABLE: Record<DataKey, (at: IdsAndScope) => Served | undefined> = {
  flags({ scope, entry, defaultFlag }) {
    if (scope === UserPerm.general) return served('flagSalesByAllFlags', {});
    const flagsId = scope === UserPerm.comercial ? [defaultFlag] : (entry.flags ?? []);
    return served('flagSalesByFlag', { flagsId });
  },
  regionals: ({ scope, entry, someFlag }) =>
    scope === UserPerm.regional
      ? served('regionalSalesByRegionals', { regionalsId: entry.regionals ?? [] })
      : served('regionalSalesByFlag', { flagId: someFlag }),
  stores: storesOf,
  // The stores that the store choice offers.
  storesByModal: (at) =>
    at.scope === UserPerm.general || at.scope === UserPerm.director
      ? served('storeSalesByFlag', { flagId: at.defaultFlag })
      : storesOf(at),
  sectors: sectorsOfStore,
  sections: sectionsOfStore,
  products: productsOfStore,

  flagsBySector: ({ sector }) => served('flagSalesBySector', { sectorId: sector }),
  regionalsBySector: ({ sector }) => served('regionalSalesBySector', { sectorId: sector }),
  storesBySector: ({ someFlag, sector }) =>
    served('storeSalesBySector', { flagId: someFlag, sectorId: sector }),

  sectorsByFlag: ({ flag }) => served('sectorSalesByFlag', { flagId: flag }),
  sectorsByRegional: ({ region }) => served('sectorSalesByRegional', { regionalId: region }),
  sectorsByStore: sectorsOfStore,
  sectionsByFlag: ({ flag, sector }) =>
    served('sectionSalesByFlag', { flagId: flag, sectorId: sector }),
  sectionsByRegional: ({ region, sector }) =>
    served('sectionSalesByRegional', { regionalId: region, sectorId: sector }),
  sectionsByStore: sectionsOfStore,
  productsByFlag: ({ flag, sector, section }) =>
    served('productSalesByFlagAndSector', { flagId: flag, sectorId: sector, sectionId: section }),
  productsByRegional: ({ region, sector, section }) =>
    served('productSalesByRegionalAndSector', {
      regionId: region,
      sectorId: sector,
      sectionId: section,
    }),
  productsByStore: productsOfStore,

  customList({ hashList, all, ...at }) {
    const level = orgLevelByVisionType[all.visionType];
    const [queryParam, queryValue] = {
      flag: ['flagId', at.flag],
      regional: ['regionId', at.region],
      store: ['storeId', at.store],
    }[level];
    return hashList
      ? served('customProductListDetail', { hash: hashList, queryParam, queryValue })
      : undefined;
  },
};

/** The data set that has the rows of a screen context. Nothing as long as the user's scope isn't known. */
export const serve = (facts: QueryInput, context: DataKey): Served | undefined =>
  facts.userAccess.perm ? TABLE[context](idsAndScope(facts)) : undefined;
