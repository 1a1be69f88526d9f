export interface IDonnationProduct {
  sku: string | number;
  /** As typed, with a decimal point. */
  quantity?: string;
  /** In reais, with a decimal point. */
  price_current: string;
  unit_measurement: string;
  imageUrl: string;
  productDescription: string;
  weightVariable?: boolean;
}

export interface IDonnation {
  /** The beneficiary's code in the ERP. */
  beneficiaryId: string;
  /** Either `cnpj` or `cpf` is filled. */
  cnpj: string;
  cpf: string;
  /** The `id` of an `IDonnationType`. */
  orderType: string;
  store: string;
  userAD: string;
  products: IDonnationProduct[];
  /** The same number as typed, without dots and dashes. */
  cpfCnpj: string;
  beneficiaryName?: string;
  /** The ERP's codes of a sales organisation and a distribution channel. */
  organizationId?: string;
  cdChannel?: string;
}

export interface IDonnationType {
  id: string;
  description: string;
}

/** Without an `id` nobody is registered under the number asked for. */
export interface IBeneficiary {
  /** CPF or CNPJ. */
  id?: string;
  /** The code in the ERP. */
  cod?: string;
  name?: string;
}

export interface IDonnationSummary {
  /** The ERP keeps a donation as a sale: this is the sale's number. */
  idVdaAssist: string;
  /** The invoice's number. Missing until the invoice is issued. */
  nfe?: string;
  created_at: string;
  /** The name. */
  beneficiary: string;
  status_name: string;
}
