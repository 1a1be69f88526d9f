import type { From } from '@mobile/feature-kit';
import {
  addLeftZeroes,
  type IBrigadeAnswer,
  type IBrigadeEntry,
  ValidityBrigadeClient,
} from '@mobile/ondra-br-common-components';
import { clock, erpDay } from '@mobile/platform';
import { PLACES, type Place } from './places';

/** Whose expiry dates are asked for. */
export interface BrigadeCode {
  local: Place;
  type: 'ean' | 'sku';
  value: string;
  /** The id. */
  store: string;
  /** The directory login. */
  userAD: string;
}

export const deviceDay = (): string => erpDay(clock.now());

export const lookUp = (from: From, { local, type, value, store, userAD }: BrigadeCode) =>
  from(ValidityBrigadeClient).getDataProduct({
    I_LOCAL: PLACES[local].code,
    I_LOJA: store,
    I_USUARIO: userAD,
    I_EAN11: type === 'ean' ? value : '',
    I_MATERIAL: type === 'sku' ? addLeftZeroes(value, 18) : '',
    I_DATA: deviceDay(),
  });

/** The product's entries, each with the SKU that the answer gives once for all. */
export const entriesOf = ({ ET_LISTA = [], E_CODSAP }: IBrigadeAnswer): IBrigadeEntry[] =>
  ET_LISTA.map((entry) => ({ ...entry, SKU: E_CODSAP }));
