import type { WritePermit } from '@mobile/platform';
import type { ContextKey, DataKey } from './contexts/screen-contexts';
import type { PeriodTexts } from './dates/periods';
import type { FormField } from './pages/filter/filter-form-props';
import type { ConsultMaterial } from './product/material-client';
import type {
  ICustomList,
  ICustomListItem,
  IOnlineSalesEntry,
  ISalesAggregate,
  ISalesResult,
} from './records';
import type { Address, PathFields, PathIds } from './screen/address';
import type { SalesScreen } from './screen/sales-screen';
import type { ISalesFilters } from './state/filters';

/** The build's settings that a sales module needs. */
export interface SalesEnv {
  /** "BRL". Only other apps read it. */
  formatCurrency: string;
  /** "br" */
  country: string;
  /** Looks products up. */
  apiMaterialConsult: string;
  /** Has the sales figures. */
  apiOnlineSales: string;
  /** "pt-BR" */
  localeDate: string;
  /** That of the services, as in ".../v1/...". */
  version: string;
  getToken(): string;
}

/**
 * "daps" compares with the same weekday of the same week of last year, "dap" with the same date. In the online
 * services "daps" is the day, and "dap" the month.
 */
export type FilterType = 'daps' | 'dap';

/**
 * The marked entry of the period's choice. The online sales have `day` (the same weekday of last year) and `date`
 * (the same date), the online services `day` and `month`.
 */
export interface ComparisonFlags {
  date: boolean;
  day: boolean;
  month: boolean;
}

/** The address that a module is at, in several forms. */
export interface ModuleLocation {
  path: string;
  address: Address;
  /** Those of `address`. */
  ids: PathIds;
  /** In parts that other apps know. */
  url: PathFields;
}

/** All that decides which data sets are loaded, and what is sent for them. */
export interface QueryInput extends ModuleLocation {
  /** None where no figures are shown. */
  screen?: SalesScreen;
  userAccess: Partial<IOnlineSalesEntry>;
  /** As far as they concern the screen. */
  filters: ISalesFilters;
  filterType: FilterType;
  comparation: ComparisonFlags;
  hashList: string;
  searchInput: string;
  /** How many products the next request asks for. */
  countPagination: number;
}

/** The ids that a data set is loaded for, such as a store's. They make its cache key: every id that is sent is here. */
export type DataSetIds = Record<string, unknown>;

/** How a data set's rows are fetched with the present filters. Only `fetchRows` sends anything. */
export interface SalesQuery {
  fetchRows(): Promise<{ success: boolean; rows: ISalesAggregate[] }>;
  /** The search that its rows will answer. */
  search?: string;
  /** The filters that decide which rows come, such as the period. When they change, the old rows must not be shown. */
  filterKey: unknown;
  /**
   * In which order the service sends rows, where it doesn't send all. When it changes, the old rows are shown until new
   * ones come.
   */
  sortKey?: unknown;
  /** The context whose measure and order the rows are shown in. */
  filtersContext: ContextKey;
  /** Rows of sectors and of products are sorted by another name than all others. */
  isSector?: boolean;
  isProduct?: boolean;
}

/** The figures that a module can load, by names such as "storeSalesByFlag". */
export interface DataSets<Name extends string> {
  names: readonly Name[];
  /** Which data set has the rows for a `DataKey`, and the ids to load it for; nothing where an id isn't known. */
  find(input: QueryInput, dataKey: DataKey): [Name, DataSetIds] | undefined;
  cacheKey(name: Name, ids: DataSetIds): string;
  createQuery(name: Name, ids: DataSetIds, input: QueryInput): SalesQuery;
  /** Other apps expect `mutateAll` to leave these out. */
  excludedFromMutateAll?: readonly Name[];
}

type Done = Promise<ISalesResult<unknown>>;

/** The user's lists at the service. None of these raises. */
export interface UserListCalls {
  fetchCustomProductList(list: { envs: SalesEnv }): Promise<ISalesResult<ICustomList[]>>;
  createList(
    this: WritePermit,
    list: {
      envs: SalesEnv;
      description: string;
      expire_at: string;
      material_list: ICustomListItem[];
    },
  ): Done;
  editList(
    this: WritePermit,
    list: {
      envs: SalesEnv;
      list_hash: string;
      description: string;
      expire_at: string;
    },
  ): Done;
  deleteList(this: WritePermit, list: { envs: SalesEnv; hashList: string }): Done;
  addProduct(
    this: WritePermit,
    list: { envs: SalesEnv; listHashes: string[]; listMaterial: ICustomListItem[] },
  ): Done;
  removeProduct(
    this: WritePermit,
    list: {
      envs: SalesEnv;
      listHashes: string[];
      listMaterial: ICustomListItem[];
    },
  ): Done;
}

/** What the bar at the bottom can hold: `lists` only in the commercial mode, `store` only outside of it. */
export type BottomBarItem = 'home' | 'store' | 'lists' | 'update';

export interface SalesSettings {
  /** Where the module lives, such as "/online-sales". */
  path: string;
  /** What the names of its analytics events begin with. */
  analyticsPrefix: string;
  env: SalesEnv;

  getLogin(): string | undefined;
  /** By country, such as "br", and then by key. */
  texts: Partial<Record<string, Partial<Record<string, string>>>>;
  /** Nothing for an unknown `perm`. */
  firstScreenPath(userAccess: IOnlineSalesEntry): string | undefined;
  bottomBarItems: readonly BottomBarItem[];
  /** Its first screen shows placeholders until it ends them itself. */
  opensWithPlaceholders?: boolean;
  dataSets: DataSets<string>;
  userListCalls: UserListCalls;
  materials: {
    /** The system that knows a product: the ERP, or that of the wholesale stores. */
    originOf(idIntegration?: number): string;
    consult: ConsultMaterial;
  };
  /** The contexts with a measure, an order and a choice of stores of their own. */
  contextsWithOwnFilters: readonly ContextKey[];
  dates: {
    periodOptions: {
      label: string;
      type: FilterType;
      /** The member of `comparation` that is true when this one is chosen. */
      markedBy: keyof ComparisonFlags;
    }[];
    getPeriodTexts: Record<FilterType, () => PeriodTexts>;
    /** Screens write out both this year's and last year's period, with a switch from the day to the month so far. */
    showsComparedPeriod: boolean;
    /** What screens write about a row's `_lastUpdate`, and about the hour up to which years are compared. */
    lastUpdateTexts(timestamp?: string): { lastUpdate: string; closedTime: string };
  };
  filters: {
    /** The filter page from top to bottom. */
    formSections: readonly { title?: string; fields: readonly FormField[] }[];
    /** The module opens with the month so far, not the day. */
    isMonthAtFirst: boolean;
    /** The entries of "Tipo de venda". */
    saleTypeLabels: readonly string[];
    /** Nor regions. Where an address would name the first one, as in "customList/flagId=3", it has "0". */
    cannotLoadBanners?: boolean;
    /** The stored filters are read again for each context, not only when the module opens. */
    readsStoredFiltersPerContext?: boolean;
    /** On the chip that says that no sector is left out. */
    allSectorsLabel: string;
  };
}
