import type { ContextKey } from '../contexts/screen-contexts';
import { extractStoreId } from '../figures/extract-store-id';
import { invoiceTypeOf } from '../figures/invoice-types';
import { measureByCode } from '../figures/measures';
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
  filtersKey: ContextKey | ((filters: ISalesFilters) => ContextKey);
  /** The ids as the service wants them. */
  bodyIds(args: SalesArguments): object;
  isSector?: boolean;
  isProduct?: boolean;
  /** The filter "Ver Lojas" isn't sent: the service counts all stores here. */
  ignoresStoreBy?: boolean;
}

const inCommercialMode =
  (commercial: ContextKey, other: ContextKey) =>
  ({ all }: ISalesFilters) =>
    all.commercialMode ? commercial : other;

const ofSector = ({ sectorId }: SalesArguments) => ({ sectorId: [sectorId] });

const productsOf = (owner: string, id: keyof SalesArguments) => (args: SalesArguments) => ({
  [`sale_metadata.${owner}`]: args[id],
  'sale_metadata._sectorId': args.sectorId,
  'sale_metadata._sectionId': args.sectionId,
});

const REQUESTS = {
  fetchSalesAllFlags: { endpoint: 'flag', filtersKey: 'flags', bodyIds: () => ({}) },
  fetchSalesByFlag: {
    endpoint: 'flag',
    filtersKey: 'flags',
    bodyIds: ({ flagsId }) => ({ flagId: flagsId }),
  },
  fetchFlagSalesBySector: {
    endpoint: 'sectorByFlag',
    filtersKey: 'flagsBySector',
    bodyIds: ofSector,
  },
  fetchRegionalSalesByFlag: {
    endpoint: 'regional',
    filtersKey: 'regionals',
    bodyIds: ({ flagId }) => ({ flagId }),
  },
  fetchRegionalSalesByRegionals: {
    endpoint: 'regional',
    filtersKey: 'regionals',
    bodyIds: ({ regionalsId }) => ({ regionId: regionalsId?.length ? regionalsId : null }),
  },
  fetchRegionalSalesBySector: {
    endpoint: 'sectorByRegional',
    filtersKey: 'regionalsBySector',
    bodyIds: ofSector,
  },
  fetchStoreSalesByFlag: {
    endpoint: 'store',
    filtersKey: 'stores',
    bodyIds: ({ flagId }) => ({ flagId }),
  },
  fetchStoreSalesByRegional: {
    endpoint: 'store',
    filtersKey: 'stores',
    bodyIds: ({ regionalId }) => ({ regionId: regionalId }),
  },
  fetchStoreSalesByStores: {
    endpoint: 'store',
    filtersKey: 'stores',
    bodyIds: ({ storesId }) => ({ storeId: extractStoreId(storesId as string[]) }),
  },
  fetchStoreSalesBySector: {
    endpoint: 'sector',
    filtersKey: 'storesBySector',
    bodyIds: ({ flagId, sectorId }) => ({ flagId, sectorId: [sectorId] }),
    ignoresStoreBy: true,
  },
  fetchSectorsByFlag: {
    endpoint: 'sectorByFlag',
    filtersKey: 'sectorsByFlag',
    bodyIds: ({ flagId }) => ({ flagId }),
    isSector: true,
  },
  fetchSectorsByRegional: {
    endpoint: 'sectorByRegional',
    filtersKey: 'sectorsByRegional',
    bodyIds: ({ regionalId }) => ({ regionId: regionalId }),
    isSector: true,
  },
  fetchSectorSalesByStore: {
    endpoint: 'sector',
    filtersKey: inCommercialMode('sectorsByStore', 'sectors'),
    bodyIds: ({ storeId = '' }) => ({ storeId: extractStoreId([storeId])[0] }),
    isSector: true,
  },
  fetchSectionsByFlag: {
    endpoint: 'sectionByFlag',
    filtersKey: 'sectionsByFlag',
    bodyIds: ({ flagId, sectorId }) => ({ flagId, sectorsIds: [sectorId] }),
  },
  fetchSectionsByRegional: {
    endpoint: 'sectionByRegional',
    filtersKey: 'sectionsByRegional',
    bodyIds: ({ regionalId, sectorId }) => ({ regionId: regionalId, sectorsIds: [sectorId] }),
  },
  fetchSectionsByStore: {
    endpoint: 'sectionByStore',
    filtersKey: 'sectionsByStore',
    bodyIds: ({ storeId, sectorId }) => ({ storeId, sectorsIds: [sectorId] }),
  },
  fetchProductsByFlagAndSector: {
    endpoint: 'productByFlag',
    filtersKey: 'productsByFlag',
    bodyIds: productsOf('_flagId', 'flagId'),
    isProduct: true,
  },
  fetchProductsByRegionalAndSector: {
    endpoint: 'productByRegional',
    filtersKey: 'productsByRegional',
    bodyIds: productsOf('_regionId', 'regionId'),
    isProduct: true,
  },
  fetchProductsByStoreAndSector: {
    endpoint: 'product',
    filtersKey: inCommercialMode('productsByStore', 'products'),
    bodyIds: productsOf('_storeCode', 'storeId'),
    isProduct: true,
  },
} satisfies Record<string, SalesRequest>;

export type RequestName = keyof typeof REQUESTS;

export const salesRequests: Record<RequestName, SalesRequest> = REQUESTS;

/** The screen context whose filters count for a request. */
export function filtersKeyOf(name: RequestName, filters: ISalesFilters): ContextKey {
  const { filtersKey } = salesRequests[name];
  return typeof filtersKey === 'function' ? filtersKey(filters) : filtersKey;
}

/** The body of a request. Products are asked for by a query of their own, everything else by plain ids. */
export function buildBody(name: RequestName, args: SalesArguments): object {
  const request = salesRequests[name];
  const { filters, filterType } = args;
  const invoice = invoiceTypeOf(filters.all.salesType);
  const { storeBy, ...order } = filters[filtersKeyOf(name, filters)];
  if (request.isProduct) {
    return {
      filterType,
      filter: {
        ...buildSearch(args.search),
        ...request.bodyIds(args),
        'invoice_metadata._type': invoice,
      },
      paginate: { skip: 0, limit: args.countPagination },
      sort: buildSort(order),
    };
  }
  const { ufs } = filters.all;
  return {
    filterType,
    uf: ufs.length ? ufs : undefined,
    isMonth: args.isMonth,
    ...(!request.ignoresStoreBy && { hasSameStore: storeBy !== ALL_STORES }),
    invoice,
    ...request.bodyIds(args),
  };
}

const buildSearch = (search?: string) =>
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
function buildSort({ orderBy, seeBy }: { orderBy: number; seeBy: number }) {
  if (orderBy > 2) return { 'sale_metadata._materialName': orderBy === 3 ? 1 : -1 };
  return { [measureByCode(seeBy)?.key ?? 'net']: orderBy === 1 ? -1 : 1 };
}
