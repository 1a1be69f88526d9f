export interface INFeItem {
  VALOR_TOTAL: string;
  [member: string]: unknown;
}

/** An outgoing invoice in the ERP. Without a header the ERP doesn't know it. */
export interface INFeLookup {
  I_ACESS_KEY: string;
  ET_HEADER: {
    DOCNUM: string;
    /** Missing from some answers. */
    LOJA?: string;
    NFENUM: string;
    SERIE: string;
    NOME_PARCEIRO: string;
    DT_DOCUMENTO: string;
  }[];
  /** Missing from some answers. */
  ET_ITENS?: INFeItem[];
  /** Empty until the goods have left. */
  ET_CHECK_SAIDA: {
    DATA_SAIDA: string;
    HORA_SAIDA: string;
    NOME_USUARIO: string;
    USUARIO_SAIDA: string;
  }[];
}

/** The invoice whose goods leave. */
export interface INFeExit {
  store?: string;
  accessKey: string;
  numNF: string;
  series: string;
  nfeDate: string;
  nfeClient: string;
  productsNfe?: INFeItem[];
}

/** Who takes the goods along. */
export interface INFeReceiver {
  nameClient: string;
  /** CPF or CNPJ, digits only. */
  cpfClient: string;
}
