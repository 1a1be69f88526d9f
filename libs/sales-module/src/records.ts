import type { MeasureKey } from './figures/measures';

/** What the sales services send and the screens show. Services may leave anything out. */

export type Measures = Partial<Record<MeasureKey, number>>;

export interface SalesInfo {
  _id?: number;
  _name?: string;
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
  _tags?: number[];
  /** 1 for products of the ERP. */
  _idIntegration?: number;
  /** ISO 8601, UTC. */
  _lastUpdate?: string;
}

export interface InvoiceEntry extends Measures {
  invoice_type: string;
  invoice_description?: string;
}

type GoalBlock =
  'accumulated_budget_hour' | 'accumulated_last_hour' | 'budget' | 'daily_projection';

export interface ISalesAggregate {
  info: SalesInfo;
  indicators?: { today?: Measures; past?: Measures };
  dashboard?: Partial<Record<GoalBlock, Measures>>;
  invoiceTypes?: InvoiceEntry[];
}

/** A row of any level, with its figures of one measure beside those of all. */
export interface ISalesRecord extends ISalesAggregate {
  current: {
    invoiceTypes?: InvoiceEntry[];
    dashboard: Record<GoalBlock, number>;
    indicators: {
      currentValue: number;
      pastValue: number;
      d?: Measures;
      pastByDate?: Measures;
    };
  };
}

export interface ISalesResult<Data = ISalesRecord[]> {
  success: boolean;
  data: Data;
}

export interface ISalesController {
  sales?: ISalesRecord[];
  isLoading: boolean;
  isValidating: boolean;
  /** False after a failed request. */
  responseStatus?: boolean;
  error?: unknown;
  /** The search that the rows answer. */
  search?: string;
  /** Asks again, with what is chosen now. */
  update(): Promise<void>;
}

export interface ICustomListItem {
  ean: SalesInfo['_ean'];
  sku: SalesInfo['_sku'];
  unit: SalesInfo['_unit'];
}

/** A list of products that the user keeps at the service. */
export interface ICustomList {
  hash: string;
  description: string;
  /** "YYYY-MM-DDTHH:mm:ss", UTC. */
  expire_at?: string;
  material_list: ICustomListItem[];
}

/** Who the user is for the sales screens. Stored on the device under "@initConfigOnlineSales". */
export interface IOnlineSalesEntry {
  perm: string;
  userAd: string;
  flags: number[];
  regionals: number[];
  store: string | number;
  flagIdDefaultStore: string;
  stores: (string | number)[];
}

export enum UserPerm {
  general = 'general',
  director = 'director',
  regional = 'regional',
  manager = 'manager',
  comercial = 'comercial',
}
