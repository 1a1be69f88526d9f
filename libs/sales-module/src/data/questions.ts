import type { ContextKey } from '../contexts/screen-contexts';
import { extractStoreId } from '../figures/extract-store-id';
import { invoiceOf } from '../figures/invoice-types';
import { measureOf } from '../figures/measures';
import type { FilterType, SalesEnv } from '../settings';
import { ALL_STORES, type ISalesFilters } from '../state/filters';

/**
 * Every question that the sales service answers, by the name of its request: where it goes, for whom it asks, and what
 * its body is made of.
 */

/** What a request is made from. Each reads the ids that it needs; `regionId` and `regionalId` are both a region's. */
export interface SalesArguments {
  envs: SalesEnv;
  filters: ISalesFilters;
  filterType: FilterType;
  isMonth?: boolean;
  flagsId?: (number | undefined)[];
  flagId?: number;
  regionalsId?: number[];
  regionalId?: number;
  regionId?: number;
  storesId?: (number | string)[];
  storeId?: number | string;
  sectorId?: number;
  sectionId?: number;
  countPagination?: number;
  search?: string;
}

/** The kinds of figures that can be asked for. Each sales module has its own path for every kind. */
type Endpoint =
  | 'flag'
  | 'regional'
  | 'store'
  | 'sector'
  | 'sectorByFlag'
  | 'sectorByRegional'
  | 'sectionByFlag'
  | 'sectionByRegional'
  | 'sectionByStore'
  | 'productByFlag'
  | 'productByRegional'
  | 'product';

interface SalesRequest {
  endpoint: Endpoint;
  /** The screen context whose filters count: its store set, measure and order. */
  context: ContextKey | ((filters: ISalesFilters) => ContextKey);
  /** The ids as the service wants them. */
  scope(given: SalesArguments): object;
  isSector?: boolean;
  isProduct?: boolean;
  /** The filter "Ver Lojas" isn't sent: the service counts all stores here. */
  hasNoStoreSet?: boolean;
}

const inCommercialMode =
  (commercial: ContextKey, other: ContextKey) =>
  ({ all }: ISalesFilters) =>
    all.commercialMode ? commercial : other;

const ofSector = ({ sectorId }: SalesArguments) => ({ sectorId: [sectorId] });

const productsOf = (owner: string, id: keyof SalesArguments) => (given: SalesArguments) => ({
  [`sale_metadata.${owner}`]: given[id],
  'sale_metadata._sectorId': given.sectorId,
  'sale_metadata._sectionId': given.sectionId,
});

const TABLE = {
  fetchSalesAllFlags: { endpoint: 'flag', context: 'flags', scope: () => ({}) },
  fetchSalesByFlag: {
    endpoint: 'flag',
    context: 'flags',
    scope: ({ flagsId }) => ({ flagId: flagsId }),
  },
  fetchFlagSalesBySector: { endpoint: 'sectorByFlag', context: 'flagsBySector', scope: ofSector },
  fetchRegionalSalesByFlag: {
    endpoint: 'regional',
    context: 'regionals',
    scope: ({ flagId }) => ({ flagId }),
  },
  fetchRegionalSalesByRegionals: {
    endpoint: 'regional',
    context: 'regionals',
    scope: ({ regionalsId }) => ({ regionId: regionalsId?.length ? regionalsId : null }),
  },
  fetchRegionalSalesBySector: {
    endpoint: 'sectorByRegional',
    context: 'regionalsBySector',
    scope: ofSector,
  },
  fetchStoreSalesByFlag: {
    endpoint: 'store',
    context: 'stores',
    scope: ({ flagId }) => ({ flagId }),
  },
  fetchStoreSalesByRegional: {
    endpoint: 'store',
    context: 'stores',
    scope: ({ regionalId }) => ({ regionId: regionalId }),
  },
  fetchStoreSalesByStores: {
    endpoint: 'store',
    context: 'stores',
    scope: ({ storesId }) => ({ storeId: extractStoreId(storesId as string[]) }),
  },
  fetchStoreSalesBySector: {
    endpoint: 'sector',
    context: 'storesBySector',
    scope: ({ flagId, sectorId }) => ({ flagId, sectorId: [sectorId] }),
    hasNoStoreSet: true,
  },
  fetchSectorsByFlag: {
    endpoint: 'sectorByFlag',
    context: 'sectorsByFlag',
    scope: ({ flagId }) => ({ flagId }),
    isSector: true,
  },
  fetchSectorsByRegional: {
    endpoint: 'sectorByRegional',
    context: 'sectorsByRegional',
    scope: ({ regionalId }) => ({ regionId: regionalId }),
    isSector: true,
  },
  fetchSectorSalesByStore: {
    endpoint: 'sector',
    context: inCommercialMode('sectorsByStore', 'sectors'),
    scope: ({ storeId = '' }) => ({ storeId: extractStoreId([storeId])[0] }),
    isSector: true,
  },
  fetchSectionsByFlag: {
    endpoint: 'sectionByFlag',
    context: 'sectionsByFlag',
    scope: ({ flagId, sectorId }) => ({ flagId, sectorsIds: [sectorId] }),
  },
  fetchSectionsByRegional: {
    endpoint: 'sectionByRegional',
    context: 'sectionsByRegional',
    scope: ({ regionalId, sectorId }) => ({ regionId: regionalId, sectorsIds: [sectorId] }),
  },
  fetchSectionsByStore: {
    endpoint: 'sectionByStore',
    context: 'sectionsByStore',
    scope: ({ storeId, sectorId }) => ({ storeId, sectorsIds: [sectorId] }),
  },
  fetchProductsByFlagAndSector: {
    endpoint: 'productByFlag',
    context: 'productsByFlag',
    scope: productsOf('_flagId', 'flagId'),
    isProduct: true,
  },
  fetchProductsByRegionalAndSector: {
    endpoint: 'productByRegional',
    context: 'productsByRegional',
    scope: productsOf('_regionId', 'regionId'),
    isProduct: true,
  },
  fetchProductsByStoreAndSector: {
    endpoint: 'product',
    context: inCommercialMode('productsByStore', 'products'),
    scope: productsOf('_storeCode', 'storeId'),
    isProduct: true,
  },
} satisfies Record<string, SalesRequest>;

export type RequestName = keyof typeof TABLE;

export const questions: Record<RequestName, SalesRequest> = TABLE;

/** The screen context whose filters count for a request. */
export function contextOf(name: RequestName, filters: ISalesFilters): ContextKey {
  const { context } = questions[name];
  return typeof context === 'function' ? context(filters) : context;
}

/** The body of a request. Products are asked for by a query of their own, everything else by plain ids. */
export function bodyOf(name: RequestName, given: SalesArguments): object {
  const question = questions[name];
  const { filters, filterType } = given;
  const invoice = invoiceOf(filters.all.salesType);
  const { storeBy, ...order } = filters[contextOf(name, filters)];
  if (question.isProduct) {
    return {
      filterType,
      filter: {
        ...searchOf(given.search),
        ...question.scope(given),
        'invoice_metadata._type': invoice,
      },
      paginate: { skip: 0, limit: given.countPagination },
      sort: sortOf(order),
    };
  }
  const { ufs } = filters.all;
  return {
    filterType,
    uf: ufs.length ? ufs : undefined,
    isMonth: given.isMonth,
    ...(!question.hasNoStoreSet && { hasSameStore: storeBy !== ALL_STORES }),
    invoice,
    ...question.scope(given),
  };
}

const searchOf = (search?: string) =>
  search && {
    'sale_metadata._materialName': {
      $regex: search.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'),
      $options: 'i',
    },
  };

/**
 * In which order the service sends products, since it doesn't send all. `orderBy` is 1 for the largest first, 2 for the
 * smallest first, 3 for A to Z, 4 for Z to A.
 */
function sortOf({ orderBy, seeBy }: { orderBy: number; seeBy: number }) {
  if (orderBy > 2) return { 'sale_metadata._materialName': orderBy === 3 ? 1 : -1 };
  return { [measureOf(seeBy)?.key ?? 'net']: orderBy === 1 ? -1 : 1 };
}
