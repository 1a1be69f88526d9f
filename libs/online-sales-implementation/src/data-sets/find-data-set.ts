import {
  type DataKey,
  type DataSetIds,
  orgLevelByVisionType,
  parseWholeNumber,
  type QueryInput,
  UserPerm,
} from '@mobile/sales-module';

/**
 * The same list (a screen context, such as `stores`) comes from different data sets: a store manager gets the own
 * stores, a regional manager those of the region, others those of a banner ("flag").
 */

/** By what they list and for whom: `storeSalesByFlag` are the stores of one banner. */
export const dataSetNames = [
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

export type DataSetName = (typeof dataSetNames)[number];

type FoundDataSet = [DataSetName, DataSetIds];

/**
 * The banner that the user works for; 0 for none, since a request without a banner would be about all of them. Directors
 * may have their own store in a banner that somebody else directs: theirs is then the first one that they direct.
 */
function defaultFlagOf({ perm, flags = [], flagIdDefaultStore }: QueryInput['userAccess']): number {
  const ofStore = parseWholeNumber(flagIdDefaultStore) ?? 0;
  return perm === UserPerm.director && !flags.includes(ofStore) ? (flags[0] ?? 0) : ofStore;
}

function idsAndScope({ userAccess, filters, ids, hashList }: QueryInput) {
  const defaultFlag = defaultFlagOf(userAccess);
  return {
    scope: userAccess.perm,
    userAccess,
    hashList,
    commonFilters: filters.all,
    /** The store as it stands in the address, for the one request that takes a text. */
    storeAsText: ids.store,
    flag: parseWholeNumber(ids.flag),
    /** The region in the address, or else the first one that the user manages. */
    region: parseWholeNumber(ids.regional) ?? userAccess.regionals?.[0],
    store: parseWholeNumber(ids.store),
    sector: parseWholeNumber(ids.sector),
    section: parseWholeNumber(ids.section),
    defaultFlag,
    /** The banner in the address, or else the one that the user works for. */
    flagOrDefault: parseWholeNumber(ids.flag) || defaultFlag,
  };
}

type IdsAndScope = ReturnType<typeof idsAndScope>;

/** Nothing if an id isn't known: the rows would be somebody else's. */
function ifIdsKnown(name: DataSetName, ids: DataSetIds): FoundDataSet | undefined {
  return Object.values(ids).includes(undefined) ? undefined : [name, ids];
}

const storesOf = ({
  scope,
  commonFilters,
  userAccess,
  region,
  flagOrDefault,
  defaultFlag,
}: IdsAndScope) => {
  if (scope === UserPerm.manager)
    return ifIdsKnown('storeSalesByStores', { storesId: userAccess.stores });
  // The commercial mode, and users who see the stores of one banner alone (`comercial`), have the banner that the user
  // works for, whatever the address names.
  const isWholeBanner = commonFilters.commercialMode || scope === UserPerm.comercial;
  if (isWholeBanner) return ifIdsKnown('storeSalesByFlag', { flagId: defaultFlag });
  return region
    ? ifIdsKnown('storeSalesByRegional', { regionalId: region })
    : ifIdsKnown('storeSalesByFlag', { flagId: flagOrDefault });
};

const sectorsOfStore = ({ storeAsText }: IdsAndScope) =>
  ifIdsKnown('sectorSalesByStore', { storeId: storeAsText || undefined });

const sectionsOfStore = ({ store, sector }: IdsAndScope) =>
  ifIdsKnown('sectionSalesByStore', { storeId: store, sectorId: sector });

/** Without a section they are those of the whole sector. Only a store has a page for these. */
const productsOfStore = ({ store, sector, section = 0 }: IdsAndScope) =>
  ifIdsKnown('productSalesByStoreAndSector', {
    storeId: store,
    sectorId: sector,
    sectionId: section,
  });

/** When these are called, the lists in `userAccess` are known. */
const FINDERS: Record<DataKey, (input: IdsAndScope) => FoundDataSet | undefined> = {
  flags({ scope, userAccess, defaultFlag }) {
    if (scope === UserPerm.general) return ifIdsKnown('flagSalesByAllFlags', {});
    const flagsId = scope === UserPerm.comercial ? [defaultFlag] : (userAccess.flags ?? []);
    return ifIdsKnown('flagSalesByFlag', { flagsId });
  },
  regionals: ({ scope, userAccess, flagOrDefault }) =>
    scope === UserPerm.regional
      ? ifIdsKnown('regionalSalesByRegionals', { regionalsId: userAccess.regionals ?? [] })
      : ifIdsKnown('regionalSalesByFlag', { flagId: flagOrDefault }),
  stores: storesOf,
  // The store choice: who sees several banners is offered the stores of their own one.
  storesByModal: (input) =>
    input.scope === UserPerm.general || input.scope === UserPerm.director
      ? ifIdsKnown('storeSalesByFlag', { flagId: input.defaultFlag })
      : storesOf(input),
  sectors: sectorsOfStore,
  sections: sectionsOfStore,
  products: productsOfStore,

  flagsBySector: ({ sector }) => ifIdsKnown('flagSalesBySector', { sectorId: sector }),
  regionalsBySector: ({ sector }) => ifIdsKnown('regionalSalesBySector', { sectorId: sector }),
  storesBySector: ({ flagOrDefault, sector }) =>
    ifIdsKnown('storeSalesBySector', { flagId: flagOrDefault, sectorId: sector }),

  sectorsByFlag: ({ flag }) => ifIdsKnown('sectorSalesByFlag', { flagId: flag }),
  sectorsByRegional: ({ region }) => ifIdsKnown('sectorSalesByRegional', { regionalId: region }),
  sectorsByStore: sectorsOfStore,
  sectionsByFlag: ({ flag, sector }) =>
    ifIdsKnown('sectionSalesByFlag', { flagId: flag, sectorId: sector }),
  sectionsByRegional: ({ region, sector }) =>
    ifIdsKnown('sectionSalesByRegional', { regionalId: region, sectorId: sector }),
  sectionsByStore: sectionsOfStore,
  productsByFlag: ({ flag, sector, section }) =>
    ifIdsKnown('productSalesByFlagAndSector', {
      flagId: flag,
      sectorId: sector,
      sectionId: section,
    }),
  productsByRegional: ({ region, sector, section }) =>
    ifIdsKnown('productSalesByRegionalAndSector', {
      // This request has its own name for the region.
      regionId: region,
      sectorId: sector,
      sectionId: section,
    }),
  productsByStore: productsOfStore,

  customList({ hashList, commonFilters, flag, region, store }) {
    const level = orgLevelByVisionType[commonFilters.visionType];
    const [queryParam, queryValue] = {
      flag: ['flagId', flag],
      regional: ['regionId', region],
      store: ['storeId', store],
    }[level];
    return hashList
      ? ifIdsKnown('customProductListDetail', { hash: hashList, queryParam, queryValue })
      : undefined;
  },
};

/** Nothing as long as the user's scope isn't known. */
export const findDataSet = (input: QueryInput, dataKey: DataKey): FoundDataSet | undefined =>
  input.userAccess.perm ? FINDERS[dataKey](idsAndScope(input)) : undefined;
