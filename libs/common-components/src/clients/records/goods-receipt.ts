/**
 * A line of a supplier's invoice. It goes back to the service as it came, with all else that stands in it: its numbers
 * are read where they are used.
 */
export interface IInvoiceItem {
  /** Only the first one counts. */
  sku: string[];
  /** The line's EANs. */
  refs: string[];
  materialShortText: string;
  basicMeasurementUnit: string;
  /** In the unit of the invoice, which may be a pack. */
  invoiceItemQuantity: string | number;
  /** How packs lie on a pallet: in a layer, layers, packs in all. */
  palletBase: string | number;
  palletHeight: string | number;
  palletQuantity: string | number;
}

/** A supplier's invoice against its purchase order. */
export interface IInvoiceConsult {
  /** Type "E" marks an error. */
  message: { type: string; number: string; text: string }[];
  /** The first one describes the invoice. The members that identify the invoice go back to the service as they came. */
  details: {
    purchaseNumber: string | number;
    invoiceNumber: string | number;
    /** "Contagem Finalizada" once the invoice is counted. */
    invoiceSituation: string;
    /** The company's name. */
    companyCode: string;
    centerCode: string;
    supplierCnpj: string | number;
    invoiceSerie: string | number;
  }[];
  items: IInvoiceItem[];
}

export interface IRefusalReason {
  code: string;
  description: string;
}

interface IInvoiceDecision {
  /** The company's name, as the invoice gives it. */
  companyCode?: string;
  centerCode: string;
  invoiceNumber: string | number;
  purchaseNumber: string | number;
  /** The login in capitals. */
  user: string;
}

export interface IInvoiceRefusal extends IInvoiceDecision {
  refusalReasonCode: string;
}

export interface IInvoiceFinish extends IInvoiceDecision {
  supplierCnpj: string | number;
  invoiceSerie: string | number;
  /** Lines of the invoice with what was counted, then the returned ones with their `refusalReasonCode`. */
  NfDetail?: object[];
}

/** An invoice as a truck's protocol lists it. */
export interface IProtocolInvoice {
  /** The protocol that holds it. */
  id?: string | null;
  cd_loja?: string;
  nu_cnpjfornecedor?: string;
  nu_notafiscal?: string;
  nu_serie?: string;
  /** "Validada" or "Validada c/Dev" before a truck's receiving begins, "Finalizada" at the end. */
  fl_status?: string;
  /** In the list of one protocol, these replace `nu_cnpjfornecedor` and `nu_notafiscal`. */
  nu_fornecedor?: string;
  nu_notaFiscal?: string;
}
