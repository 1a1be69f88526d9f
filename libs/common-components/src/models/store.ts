/** A store as the store service and the access token deliver it. Kept on the device with the chosen store. */
export interface IStore {
  id: string;
  Nome: string;
  /** By which the tills know the store. */
  NumeroLoja?: string | number;
  erp?: 'sap' | 'consinco';
  /** Which product service answers look-ups, such as "velk". It is sent with each of them. */
  material_consult?: string;
  format_id?: number;
  format_description?: string;
  /** The banner's number, its name, and its id at the store service. */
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
