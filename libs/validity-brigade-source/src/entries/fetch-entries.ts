import type { ReadFrom } from '@mobile/feature-kit';
import {
  type IBrigadeAnswer,
  type IBrigadeEntry,
  ValidityBrigadeClient,
} from '@mobile/ondra-br-common-components';
import { clock, formatErpDay, formatErpSku } from '@mobile/platform';
import { PLACES, type Place } from './places';

/** The product and the place whose expiry dates are read. */
export interface BrigadeQuery {
  local: Place;
  type: 'ean' | 'sku';
  value: string;
  /** The store's id. */
  store: string;
  userAD: string;
}

/** Today by the device's clock. For the brigade the ERP wants this day, not the store's. */
export const deviceDay = (): string => formatErpDay(clock.now());

/** Asks the ERP for a product's expiry dates in one place. */
export const fetchEntries = (
  readFrom: ReadFrom,
  { local, type, value, store, userAD }: BrigadeQuery,
) =>
  readFrom(ValidityBrigadeClient).getDataProduct({
    params: {
      I_LOCAL: PLACES[local].code,
      I_LOJA: store,
      I_USUARIO: userAD,
      I_EAN11: type === 'ean' ? value : '',
      I_MATERIAL: type === 'sku' ? formatErpSku(value) : '',
      I_DATA: deviceDay(),
    },
  });

/** An answer gives the product's number once; here each entry gets it. */
export const parseEntries = ({ ET_LISTA = [], E_CODSAP }: IBrigadeAnswer): IBrigadeEntry[] =>
  ET_LISTA.map((entry) => ({ ...entry, SKU: E_CODSAP }));
