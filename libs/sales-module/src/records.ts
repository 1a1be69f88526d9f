import type { MeasureKey } from './figures/measures';

/** Services may leave anything out. */

export type Measures = Partial<Record<MeasureKey, number>>;

/** What a row is: a banner, region, store, sector, section or product, and what it belongs to. */
export interface SalesInfo {
  _id?: number;
  _name?: string;
  /** A store's code, such as "B031"; its `_id` is 31. */
  _storeIdName?: string;
  _flagId?: number;
  _regionId?: number;
  _sectorId?: number;
  _sectorName?: string;
  _sectionId?: number;
  _sectionName?: string;
  _materialName?: string;
  _sku?: string | number;
  _ean?: string | number;
  _unit?: string;
  _urlImage?: string;
  /** Codes of `productTags`. */
  _tags?: number[];
  /** The system that the product belongs to; `originOf` in each module reads it. */
  _idIntegration?: number;
  /** ISO 8601, UTC. */
  _lastUpdate?: string;
}

/** What was sold in one way. A sale type may have several entries, each with a description of its own. */
export interface InvoiceEntry extends Measures {
  /** The service's word for the sale type, such as "pdv". */
  invoice_type: string;
  invoice_description?: string;
}

/**
 * In this order: the goal up to now, the sales up to now, the whole goal, and what the period is expected to end with.
 */
type GoalBlock =
  'accumulated_budget_hour' | 'accumulated_last_hour' | 'budget' | 'daily_projection';

/** A row as a service sends it. */
export interface ISalesAggregate {
  info: SalesInfo;
  indicators?: { today?: Measures; past?: Measures };
  dashboard?: Partial<Record<GoalBlock, Measures>>;
  invoiceTypes?: InvoiceEntry[];
}

/** A row as the screens show it: `current` has its figures of the chosen measure. */
export interface ISalesRecord extends ISalesAggregate {
  current: {
    invoiceTypes?: InvoiceEntry[];
    dashboard: Record<GoalBlock, number>;
    indicators: {
      currentValue: number;
      pastValue: number;
      /** All measures of the period, and of the one that it is compared with. */
      d?: Measures;
      pastByDate?: Measures;
    };
  };
}

export interface ISalesResult<Data = ISalesRecord[]> {
  success: boolean;
  data: Data;
}

/** A data set as screens get it. */
export interface ISalesController {
  sales?: ISalesRecord[];
  /** There are no rows yet. */
  isLoading: boolean;
  /** Rows are on their way, the first or newer ones. */
  isValidating: boolean;
  /** False after a failed request. */
  responseStatus?: boolean;
  error?: unknown;
  /** The search that the rows answer. */
  search?: string;
  /** Fetches again, with the filters that are chosen now. */
  update(): Promise<void>;
}

export interface ICustomListItem {
  ean: SalesInfo['_ean'];
  sku: SalesInfo['_sku'];
  unit: SalesInfo['_unit'];
}

/** One of the user's product lists. */
export interface ICustomList {
  hash: string;
  description: string;
  /** "YYYY-MM-DDTHH:mm:ss", UTC. */
  expire_at?: string;
  material_list: ICustomListItem[];
}

/**
 * The user's access: whose sales they may see. The home screen passes it on, and the device keeps it under
 * "@initConfigOnlineSales".
 */
export interface IOnlineSalesEntry {
  /** The user's scope, a `UserPerm`. */
  perm: string;
  /** The directory login. */
  userAd: string;
  /** The ids of the banners that the user directs, and of the regions that they manage. */
  flags: number[];
  regionals: number[];
  /** The id of the user's own store; in the online services, of the store that they have chosen in the app. */
  store: string | number;
  /** The id of the banner of the user's own store. */
  flagIdDefaultStore: string;
  /** The ids of the stores that the user manages. */
  stores: (string | number)[];
}

/** How much of the group's sales a user sees: all, some banners, regions or stores, or one banner's stores. */
export enum UserPerm {
  general = 'general',
  director = 'director',
  regional = 'regional',
  manager = 'manager',
  comercial = 'comercial',
}
