import type { APP_ORIGIN } from '../../utils/erp-codes';

/**
 * One expiry date of a product in a store. `DATA`, `HORA`, `SKU` and `LOJA` together tell it from others, and go back
 * to the ERP as it wrote them. Kept on the device: a changed shape must still read what older versions wrote.
 */
export interface IBrigadeEntry {
  /** "YYYYMMDD" and "HHmmss" of the last change. A number has lost the zeros before it. */
  DATA: string | number;
  HORA: string | number;
  LOJA: string;
  /** Added by the app. */
  SKU: string | number;
  QUANTIDADE: string;
  /** "YYYYMMDD" */
  VALIDADE: string;
  DESCMERCA: string;
}

/** On the sales floor or in the stockroom. */
type Place = 'S' | 'D';

/** Asks for a product by its EAN or its SKU. The other is empty. */
export interface IBrigadeQuestion {
  I_LOCAL: Place;
  I_LOJA: string;
  /** The login. */
  I_USUARIO: string;
  I_EAN11: string;
  /** With zeros in front up to 18 digits. */
  I_MATERIAL: string;
  /** Today, "YYYYMMDD". */
  I_DATA: string;
}

export interface IBrigadeAnswer {
  /** The SKU. */
  E_CODSAP: string;
  E_EAN11: string;
  E_DESCMERCA: string;
  /** "S" when the product is marked down. */
  E_REBAIXA: string;
  /** The merchandise group's code. It goes back with a new entry. */
  E_GRUPO_MERCA?: string;
  ET_LISTA?: Omit<IBrigadeEntry, 'SKU'>[];
}

export interface IBrigadeInsertion {
  I_ORIGEM: typeof APP_ORIGIN;
  /** Today, "YYYYMMDD". */
  I_DATA: string;
  I_DESCMERCA: string;
  I_EAN11: string;
  I_GRUPO_MERCA: string;
  I_LOCAL: Place;
  I_LOJA: string;
  I_MATERIAL: string;
  I_QUANTIDADE: string;
  /** The login. */
  I_USUARIO: string;
  I_VALIDADE: string;
  I_REMOVIDO: '';
}

/** Names the entry by the members that tell it from others. */
export interface IBrigadeRemoval {
  I_DATA: string | number;
  I_HORA: string | number;
  I_LOJA: string;
  I_MATERIAL: string | number;
  I_DELETED: 'X';
}
