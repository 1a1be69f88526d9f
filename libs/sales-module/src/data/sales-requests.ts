import type { ContextKey } from '../contexts/screen-contexts';
import { extractStoreId } from '../figures/extract-store-id';
import { invoiceTypeOf } from '../figures/invoice-types';
import { measureByCode } from '../figures/measures';
import { OrderBy } from '../figures/sort-sales';
import type { FilterType, SalesEnv } from '../settings';
import { ALL_STORES, type ISalesFilters } from '../state/filters';

/**
 * Each request reads the ids that it needs. A region's id is `regionId` for products, and `regionalId` for all else:
 * other apps give them so.
 */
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

/** Each sales module has its own path for every kind. */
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
  /** The context whose filters count: its choice of stores, measure and order. */
  filtersContext: ContextKey | ((filters: ISalesFilters) => ContextKey);
  /** The ids as the service wants them. */
  bodyIds(args: SalesArguments): object;
  /** From A to Z, rows go by their sectors' names. */
  isSector?: boolean;
  /** The service finds products by a query (see `buildBody`), and doesn't send all. */
  isProduct?: boolean;
  /** The filter "Ver Lojas" isn't sent: the service counts all stores here. */
  ignoresStoreBy?: boolean;
}

const inCommercialMode =
  (commercial: ContextKey, other: ContextKey) =>
  ({ all }: ISalesFilters) =>
    all.commercialMode ? commercial : other;

const ofSector = ({ sectorId }: SalesArguments) => ({ sectorId: [sectorId] });

/** `owner` is the service's word for who sells the products, `id` the argument with its id. */
const productsOf = (owner: string, id: keyof SalesArguments) => (args: SalesArguments) => ({
  [`sale_metadata.${owner}`]: args[id],
  'sale_metadata._sectorId': args.sectorId,
  'sale_metadata._sectionId': args.sectionId,
});

const REQUESTS = {
  fetchSalesAllFlags: { endpoint: 'flag', filtersContext: 'flags', bodyIds: () => ({}) },
  fetchSalesByFlag: {
    endpoint: 'flag',
    filtersContext: 'flags',
    bodyIds: ({ flagsId }) => ({ flagId: flagsId }),
  },
  fetchFlagSalesBySector: {
    endpoint: 'sectorByFlag',
    filtersContext: 'flagsBySector',
    bodyIds: ofSector,
  },
  fetchRegionalSalesByFlag: {
    endpoint: 'regional',
    filtersContext: 'regionals',
    bodyIds: ({ flagId }) => ({ flagId }),
  },
  fetchRegionalSalesByRegionals: {
    endpoint: 'regional',
    filtersContext: 'regionals',
    // The service wants null, not an empty list.
    bodyIds: ({ regionalsId }) => ({ regionId: regionalsId?.length ? regionalsId : null }),
  },
  fetchRegionalSalesBySector: {
    endpoint: 'sectorByRegional',
    filtersContext: 'regionalsBySector',
    bodyIds: ofSector,
  },
  fetchStoreSalesByFlag: {
    endpoint: 'store',
    filtersContext: 'stores',
    bodyIds: ({ flagId }) => ({ flagId }),
  },
  fetchStoreSalesByRegional: {
    endpoint: 'store',
    filtersContext: 'stores',
    bodyIds: ({ regionalId }) => ({ regionId: regionalId }),
  },
  fetchStoreSalesByStores: {
    endpoint: 'store',
    filtersContext: 'stores',
    // The user's own stores may be codes, such as "B031".
    bodyIds: ({ storesId }) => ({ storeId: extractStoreId(storesId as string[]) }),
  },
  fetchStoreSalesBySector: {
    endpoint: 'sector',
    filtersContext: 'storesBySector',
    bodyIds: ({ flagId, sectorId }) => ({ flagId, sectorId: [sectorId] }),
    ignoresStoreBy: true,
  },
  fetchSectorsByFlag: {
    endpoint: 'sectorByFlag',
    filtersContext: 'sectorsByFlag',
    bodyIds: ({ flagId }) => ({ flagId }),
    isSector: true,
  },
  fetchSectorsByRegional: {
    endpoint: 'sectorByRegional',
    filtersContext: 'sectorsByRegional',
    bodyIds: ({ regionalId }) => ({ regionId: regionalId }),
    isSector: true,
  },
  fetchSectorSalesByStore: {
    endpoint: 'sector',
    filtersContext: inCommercialMode('sectorsByStore', 'sectors'),
    // Here the store comes as the address has it, and may be a code. Sections and products get its number.
    bodyIds: ({ storeId = '' }) => ({ storeId: extractStoreId([storeId])[0] }),
    isSector: true,
  },
  fetchSectionsByFlag: {
    endpoint: 'sectionByFlag',
    filtersContext: 'sectionsByFlag',
    bodyIds: ({ flagId, sectorId }) => ({ flagId, sectorsIds: [sectorId] }),
  },
  fetchSectionsByRegional: {
    endpoint: 'sectionByRegional',
    filtersContext: 'sectionsByRegional',
    bodyIds: ({ regionalId, sectorId }) => ({ regionId: regionalId, sectorsIds: [sectorId] }),
  },
  fetchSectionsByStore: {
    endpoint: 'sectionByStore',
    filtersContext: 'sectionsByStore',
    bodyIds: ({ storeId, sectorId }) => ({ storeId, sectorsIds: [sectorId] }),
  },
  fetchProductsByFlagAndSector: {
    endpoint: 'productByFlag',
    filtersContext: 'productsByFlag',
    bodyIds: productsOf('_flagId', 'flagId'),
    isProduct: true,
  },
  fetchProductsByRegionalAndSector: {
    endpoint: 'productByRegional',
    filtersContext: 'productsByRegional',
    bodyIds: productsOf('_regionId', 'regionId'),
    isProduct: true,
  },
  fetchProductsByStoreAndSector: {
    endpoint: 'product',
    filtersContext: inCommercialMode('productsByStore', 'products'),
    bodyIds: productsOf('_storeCode', 'storeId'),
    isProduct: true,
  },
} satisfies Record<string, SalesRequest>;

export type RequestName = keyof typeof REQUESTS;

export const salesRequests: Record<RequestName, SalesRequest> = REQUESTS;

export function filtersContextOf(name: RequestName, filters: ISalesFilters): ContextKey {
  const { filtersContext } = salesRequests[name];
  return typeof filtersContext === 'function' ? filtersContext(filters) : filtersContext;
}

/**
 * Products are found by a query of their own, without states, month and choice of stores; everything else by plain ids.
 */
export function buildBody(name: RequestName, args: SalesArguments): object {
  const request = salesRequests[name];
  const { filters, filterType } = args;
  const invoice = invoiceTypeOf(filters.all.salesType);
  const { storeBy, ...order } = filters[filtersContextOf(name, filters)];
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
    // True leaves out the stores that weren't open last year.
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

/** The last two orders go by name. An unknown measure counts as net sales. */
function buildSort({ orderBy, seeBy }: { orderBy: number; seeBy: number }) {
  if (orderBy > OrderBy.smallestFirst)
    return { 'sale_metadata._materialName': orderBy === OrderBy.fromAToZ ? 1 : -1 };
  return { [measureByCode(seeBy)?.key ?? 'net']: orderBy === OrderBy.largestFirst ? -1 : 1 };
}
