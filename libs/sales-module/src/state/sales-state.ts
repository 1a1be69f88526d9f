import { createSharedState } from '@mobile/feature-kit';
import type { ICustomList, IOnlineSalesEntry, ISalesRecord } from '../records';
import type { ComparisonFlags, FilterType, SalesSettings } from '../settings';
import type { HistoryEntry } from '../storage/history';
import type { BreadCrumbs } from './bread-crumbs';
import { createInitialFilters, type ISalesFilters } from './filters';

/** What the module's screens share for as long as it is open. */
export interface SalesValues {
  /** The user's access, empty until it is known. Other apps rely on the names of all members here. */
  initStateRouter: Partial<IOnlineSalesEntry>;
  filters: ISalesFilters;
  /** What the figures are compared with. `label` has both periods in words, as they were when the user chose. */
  checkDate: {
    type: FilterType;
    /** `type` is "dap". Only other apps read it. */
    isDateComparison: boolean;
    label: { comparation: string; today: string };
  };
  /**
   * The marked entry of the period's choice. Only the online services load their figures by it, the online sales by
   * `checkDate` and `filters.all.isMonth`.
   */
  comparation: ComparisonFlags;
  /** The store that is picked in the store choice; 0 for none. */
  storeId: number;
  /** `sectorId`, `flagId` and `histContext` are for other apps. This app's screens go by their address. */
  sectorId: number;
  flagId: number;
  histContext: HistoryEntry[];
  /** The user's list that is shown. */
  hashList: string;
  /** The dialog of lists and dashboards. `index` is `PERIOD_CHOICE` or `STORE_CHOICE`. */
  modal: { show: boolean; index: number };
  breadCrumbs: BreadCrumbs;
  customLists: ICustomList[];
  /** False after a failed load: the lists are then those from before. */
  customListsStatus?: boolean;
  /** The products that were picked for one of the user's lists. */
  customProductListArray: ISalesRecord[];
  /** Products are being picked. */
  activeModeCreateList: boolean;
  /** Only other apps use it. */
  product: object;
  /** What the search field holds, as it was typed. */
  searchInput: string;
  /** Every screen shows its placeholders. */
  loading: boolean;
  /** How many products the next request asks for. */
  countPagination: number;
}

/** What the dialog (`modal`) shows. Other apps know it by these numbers. */
export const PERIOD_CHOICE = 0;
export const STORE_CHOICE = 12;

/** So many more products are fetched at the end of a list. */
export const itemsPerPage = 50;
const INITIAL_COUNT = 150;

export const createSalesState = ({
  contextsWithOwnFilters,
  filters,
  opensWithPlaceholders = false,
}: SalesSettings) =>
  createSharedState<SalesValues>({
    initStateRouter: {},
    filters: createInitialFilters(contextsWithOwnFilters, filters.isMonthAtFirst),
    checkDate: {
      type: 'daps', // with the same weekday of last year
      isDateComparison: false,
      label: { comparation: '', today: '' },
    },
    comparation: { date: false, day: true, month: false },
    storeId: 0,
    sectorId: 0,
    flagId: 0,
    histContext: [],
    hashList: '',
    modal: { show: false, index: PERIOD_CHOICE },
    breadCrumbs: {},
    customLists: [],
    customListsStatus: undefined,
    customProductListArray: [],
    activeModeCreateList: false,
    product: {},
    searchInput: '',
    loading: opensWithPlaceholders,
    countPagination: INITIAL_COUNT,
  });

export type SalesState = ReturnType<typeof createSalesState>;
