/** What a price audit records of a product, under the ERP's names. */
export interface IAuditedItemInput {
  STORE: string;
  /** The SKU with zeros in front up to 18 digits. */
  MATNR: string;
  EAN11?: string;
  MAKTX?: string;
  SETOR?: string;
  SECAO?: string;
  GRUPO?: string;
  SUBGRUPO?: string;
  /** The merchandise group's code. */
  GRPMERCADORIA?: string;
  MARCA?: string;
  /** The product's code at the point of sale. */
  CODDIZEZUVU?: string | number;
  URLIMAGEM?: string;
  /** The store's name. */
  WERKS_NOME?: string;
  /** The quantity of the last goods entry, with a decimal point. */
  UEQTD?: string;
  PRICE_DIVERGENCE: boolean;
  /** The label's price and the one in force, with a decimal point: "12.9". */
  OLD: string;
  CURRENT: string;
  /** The auditor's login. */
  USER: string;
}

/** The tasks that the user has raised for an audited product. */
interface IRaisedTasks {
  /** A new label. */
  TASK_EE?: boolean;
  /** Restocking. */
  TASK_RG?: boolean;
  /** Validity alert. */
  TASK_AV?: boolean;
}

export interface IAuditedItemUpdate extends IRaisedTasks {
  /** ISO 8601. */
  UPDATE_AT: string;
}

export interface IAuditedItem {
  _id: string;
  product: Pick<IAuditedItemInput, 'STORE' | 'MATNR' | 'MAKTX' | 'URLIMAGEM'> & {
    EAN11?: string | number;
  };
  prices: Pick<IAuditedItemInput, 'CURRENT'>;
  options: IRaisedTasks;
  infos: { CREATE_AT: string };
}
