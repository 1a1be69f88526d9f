/** A store as the store service and the access token deliver it. Kept on the device with the chosen store. */
export interface IStore {
  id: string;
  Nome: string;
  NumeroLoja?: string | number;
  erp?: 'sap' | 'consinco';
  /** The product source that is sent with every product lookup. */
  material_consult?: string;
  format_id?: number;
  format_description?: string;
  flag_id?: number;
  flag_flag?: string;
  flag_idCrm?: string;
  region_id?: number;
  region_description?: string;
  UF?: string;
  Cidade?: string;
  Bairro?: string;
  Logradouro?: string;
  Cep?: string;
  Latitude?: string | number;
  Longitude?: string | number;
  /** Today's opening and closing hours, "HH:mm". */
  hojeInicio?: string;
  hojeFim?: string;
}

/** The chosen store, as it is kept on the device and passed around. */
export interface ISelectedStore {
  Loja: IStore;
}
