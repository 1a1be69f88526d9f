import { createSharedState } from '@mobile/feature-kit';
import type { ICustomList, IOnlineSalesEntry, ISalesRecord } from '../records';
import type { ComparisonFlags, FilterType, SalesSettings } from '../settings';
import type { HistoryEntry } from '../storage/history';
import type { BreadCrumbs } from './bread-crumbs';
import { createInitialFilters, type ISalesFilters } from './filters';

/** What the module's screens share for as long as it is open. */
export interface SalesValues {
  /**
   * The user's access: whose sales they may see. Empty until that is known. The name stands in the modules' interface,
   * as do those of all members here.
   */
  initStateRouter: Partial<IOnlineSalesEntry>;
  filters: ISalesFilters;
  /**
   * What the figures are compared with (see `FilterType`). `label` has both periods in words, as they were when the
   * user chose the comparison.
   */
  checkDate: {
    type: FilterType;
    /** `type` is "dap". Only other apps read it. */
    isDateComparison: boolean;
    label: { comparation: string; today: string };
  };
  /**
   * The marked entry of the period's choice: `day` for "daps" or `date` for "dap", and in the online services `day` or
   * `month`. Only these load their figures by it, the online sales by `checkDate` and `filters.all.isMonth`.
   */
  comparation: ComparisonFlags;
  /** The store that is picked in the store choice; 0 for none. */
  storeId: number;
  /**
   * `sectorId`, `flagId` and `histContext` are for apps that build on the sales modules. This app's screens go by their
   * address.
   */
  sectorId: number;
  flagId: number;
  histContext: HistoryEntry[];
  /** The user's list that is shown. */
  hashList: string;
  /** The dialog of lists and dashboards. `index` is `PERIOD_CHOICE` or `STORE_CHOICE`. */
  modal: { show: boolean; index: number };
  /** The names of banners, regions, stores…, which screens write above their figures. */
  breadCrumbs: BreadCrumbs;
  customLists: ICustomList[];
  /** False after a failed load: the lists are then those from before. */
  customListsStatus?: boolean;
  /** The products that were picked for one of the user's lists. */
  customProductListArray: ISalesRecord[];
  /** Products are being picked. */
  activeModeCreateList: boolean;
  /** Only apps that build on the sales modules use it. */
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
      type: 'daps',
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
