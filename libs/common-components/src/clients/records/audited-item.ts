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
  GRPMERCADORIA?: string;
  MARCA?: string;
  CODDIZEZUVU?: string | number;
  URLIMAGEM?: string;
  WERKS_NOME?: string;
  UEQTD?: string;
  PRICE_DIVERGENCE: boolean;
  /** The label's price and the one in force. */
  OLD: string;
  CURRENT: string;
  USER: string;
}

/** The kinds of tasks raised from an item. */
interface IRaisedTasks {
  TASK_EE?: boolean;
  TASK_RG?: boolean;
  TASK_AV?: boolean;
}

export interface IAuditedItemUpdate extends IRaisedTasks {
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
