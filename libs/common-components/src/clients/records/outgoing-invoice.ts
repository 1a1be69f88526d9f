export interface INFeItem {
  VALOR_TOTAL: string;
  [member: string]: unknown;
}

/** An outgoing invoice in the ERP. Without a header the ERP doesn't know it. */
export interface INFeLookup {
  I_ACESS_KEY: string;
  /** Goes back to the ERP as it came: so a number may be a text here. */
  ET_HEADER: {
    DOCNUM: string | number;
    /** Missing from some answers. */
    LOJA?: string | number;
    NFENUM: string | number;
    SERIE: string | number;
    NOME_PARCEIRO: string;
    DT_DOCUMENTO: string | number;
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
  store?: string | number;
  accessKey: string;
  numNF: string | number;
  series: string | number;
  /** The header's `DT_DOCUMENTO`, as it came. */
  nfeDate: string | number;
  /** The header's `NOME_PARCEIRO`. Somebody else may take the goods along. */
  nfeClient: string;
  productsNfe?: INFeItem[];
}

/** Who takes the goods along. */
export interface INFeReceiver {
  nameClient: string;
  /** CPF or CNPJ, digits only. */
  cpfClient: string;
}
