import type { APP_ORIGIN } from '../../utils/erp-codes';

/** Where goods can go, and the deposits from which they are taken. */
export interface IDestinations {
  ET_DESTINOS?: { DESTINO: string }[];
  ET_DEPOSITOS?: { DEPOSITO: string; DESC_DEPOSITO: string }[];
}

/** Without reasons the destination needs none. */
export interface IMotives {
  IT_MOTIVOS?: { ID_MOTIVO: string; DESC_MOTIVO: string }[];
}

/** One product of a movement as the ERP takes it. */
export interface IMovementLine {
  IV_DEPOSITO: string;
  IV_DESTINO: string;
  /** "X" when `IV_MATERIAL` is an EAN. */
  IV_EAN: 'X' | '';
  /** The EAN, or the SKU with zeros in front up to 18 digits. */
  IV_MATERIAL: string;
  IV_MOTIVO: string;
  IV_ORIGEM: typeof APP_ORIGIN;
  /** With a decimal point. */
  IV_QUANTIDADE: string;
  IV_USUARIO: string;
  IV_WERKS: string;
}

/** One product of a movement being gathered. "Qid" stands for what broke or was used up. */
export interface IQidItem {
  preCollectionId: number;
  description: string;
  ean: string;
  sku: string;
  /** As typed. */
  qtdy?: string;
  imageUrl?: string;
  weightVariable?: boolean;
  /** The store's stock when the product was added. Whoever moves more is warned. */
  inStock?: string;
}

/** A movement being gathered. Kept on the device: a changed shape must still read what older versions wrote. */
export interface IQidPreCollection {
  id: number;
  IV_DEPOSITO: string;
  IV_DESTINO: string;
  IV_MOTIVO: string;
  IV_ORIGEM: typeof APP_ORIGIN;
  IV_USUARIO: string;
  IV_WERKS: string;
  /** "DD/MM/YYYY" */
  created_at: string;
  created_by: string;
  /** The labels chosen, for display. */
  depositoName?: string;
  motive?: string;
  PRODUTOS: IQidItem[];
}
