import type { InsideWrite } from '@mobile/platform';
import type { ContextKey, DataKey } from './contexts/screen-contexts';
import type { PeriodTexts } from './dates/periods';
import type { ConsultMaterial } from './product/material-client';
import type {
  ICustomList,
  ICustomListItem,
  IOnlineSalesEntry,
  ISalesAggregate,
  ISalesResult,
} from './records';
import type { Address, PathFields, PathIds } from './screen/address';
import type { Screen } from './screen/screen-of';
import type { ISalesFilters } from './state/filters';

/** How the module is built: where its services are, and who asks them. */
export interface SalesEnv {
  formatCurrency: string;
  country: string;
  apiMaterialConsult: string;
  apiOnlineSales: string;
  localeDate: string;
  version: string;
  getToken(): string;
}

/** "daps" compares with the comparable day of last year, "dap" with the same date; services have their own sense. */
export type FilterType = 'daps' | 'dap';

export interface ComparisonFlags {
  date: boolean;
  day: boolean;
  month: boolean;
}

/** Where the module is. */
export interface Place {
  path: string;
  url: PathFields;
  ids: PathIds;
  address: Address;
}

/** All that decides which data sets are loaded, and what they ask for. */
export interface SalesFacts extends Place {
  /** None where no figures are shown. */
  screen?: Screen;
  entry: Partial<IOnlineSalesEntry>;
  /** As far as they concern the screen. */
  filters: ISalesFilters;
  filterType: FilterType;
  comparation: ComparisonFlags;
  hashList: string;
  searchInput: string;
  countPagination: number;
}

/** Ids that a data set is loaded for. They make its cache key, so every one that is sent belongs here. */
export type ScopeIds = Record<string, unknown>;

export interface SalesQuestion {
  send(): Promise<{ success: boolean; rows: ISalesAggregate[] }>;
  /** The search that its rows will answer. */
  search?: string;
  /** Of whom and when the figures are. For anything else they must not be shown. */
  subject: unknown;
  /** Which rows the service sends first, where it doesn't send all. Until it has, those that are there will do. */
  order?: unknown;
  /** Whose measure and order the rows are shown in. */
  context: ContextKey;
  isSector?: boolean;
  isProduct?: boolean;
}

export interface DataSets<Name extends string> {
  names: readonly Name[];
  /** The data set of a context, and the ids that it is asked for; nothing where these aren't known. */
  serve(facts: SalesFacts, context: DataKey): [Name, ScopeIds] | undefined;
  key(name: Name, ids: ScopeIds): string;
  question(name: Name, ids: ScopeIds, facts: SalesFacts): SalesQuestion;
  /** Those that aren't loaded again with all the others. */
  apart?: readonly Name[];
}

type Done = Promise<ISalesResult<unknown>>;

/** The user's lists at the service. None of these raises. */
export interface ListCalls {
  fetchCustomProductList(list: { envs: SalesEnv }): Promise<ISalesResult<ICustomList[]>>;
  createList(
    this: InsideWrite,
    list: {
      envs: SalesEnv;
      description: string;
      expire_at: string;
      material_list: ICustomListItem[];
    },
  ): Done;
  editList(
    this: InsideWrite,
    list: {
      envs: SalesEnv;
      list_hash: string;
      description: string;
      expire_at: string;
    },
  ): Done;
  deleteList(this: InsideWrite, list: { envs: SalesEnv; hashList: string }): Done;
  addProduct(
    this: InsideWrite,
    list: { envs: SalesEnv; listHashes: string[]; listMaterial: ICustomListItem[] },
  ): Done;
  removeProduct(
    this: InsideWrite,
    list: {
      envs: SalesEnv;
      listHashes: string[];
      listMaterial: ICustomListItem[];
    },
  ): Done;
}

/** What the bar at the bottom can hold. The lists are there in the commercial view alone, the store choice outside of it. */
export type BarItem = 'home' | 'store' | 'lists' | 'update';

export interface SalesSettings<Name extends string = string> {
  /** Where the module lives, such as "/online-sales". */
  path: string;
  /** What the names of its analytics events begin with. */
  prefix: string;
  env: SalesEnv;
  /** The directory login of who is signed in. */
  login(): string | undefined;
  texts: Partial<Record<string, Partial<Record<string, string>>>>;
  /** The user's first screen. */
  start(entry: IOnlineSalesEntry): string | undefined;
  bar: readonly BarItem[];
  /** Whether the first screen shows its placeholders until a screen ends that. */
  startsWaiting?: boolean;
  dataSets: DataSets<Name>;
  lists: ListCalls;
  materials: {
    /** The system that knows a product, by what its record says. */
    originOf(idIntegration?: number): string;
    consult: ConsultMaterial;
  };
  /** The contexts that have filters of their own. */
  contexts: readonly ContextKey[];
  dates: {
    /** In the order in which they are offered. */
    options: {
      label: string;
      type: FilterType;
      flag: keyof ComparisonFlags;
    }[];
    periods: Record<FilterType, () => PeriodTexts>;
    /** Whether every period can be that of a day or the month so far, and both compared periods are named. */
    accumulates: boolean;
    /** What screens say of a row's time, and of the hour up to which its years are compared. */
    displaysDateAndTime(timestamp?: string): { lastUpdate: string; closedTime: string };
  };
  filters: {
    isMonth: boolean;
    salesTypes: readonly string[];
    /** Without figures of their owners, the commercial view and the user's lists open with a plain id, or with 0. */
    hasPlainIds?: boolean;
    /** Whether what is stored counts anew on each level, and not only when the module opens. */
    followsStored?: boolean;
    /** Says that no sector is left out. */
    allSectors: string;
  };
}
