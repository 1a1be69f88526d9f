import { CPF, type DigitsKind, tidyWords, typedDigits } from '@mobile/platform';
import type { PageState } from '../page-state';
import { readMobile } from './mobile-number';

export const PLATE: DigitsKind = { longest: 7, hasLetters: true };
/** The number under which a carrier is registered. */
export const RNTRC: DigitsKind = { longest: 8 };
/** New CNPJs may have letters. */
export const CNPJ: DigitsKind = { longest: 14, hasLetters: true };

type Forms = Pick<PageState, 'driverData' | 'companionData' | 'carrierData' | 'dddPhone'>;

/** Reads what was typed in both forms, tidied for being checked and sent. */
export function readForms({ driverData, companionData, carrierData, dddPhone }: Forms) {
  const mobile = readMobile(driverData.phone);
  return {
    driver: {
      cpf: typedDigits(driverData.cpf, CPF),
      name: tidyWords(driverData.name),
      board: typedDigits(driverData.board, PLATE),
    },
    /** With its area code. Undefined for a text that is no mobile number; empty if nothing was typed. */
    phone: mobile?.local ? (mobile.areaCode ?? dddPhone) + mobile.local : mobile?.local,
    companion: {
      name: tidyWords(companionData.name),
      cpf: typedDigits(companionData.cpf, CPF),
    },
    carrier: {
      name: tidyWords(carrierData.name),
      cnpj: typedDigits(carrierData.cnpj, CNPJ),
      RNTRC: typedDigits(carrierData.RNTRC, RNTRC),
    },
  };
}
