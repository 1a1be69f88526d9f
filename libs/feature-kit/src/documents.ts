import { validarCNPJ, validarCPF } from '@mobile/ondra-br-common-components';

/** Whether these are the digits of a possible CPF or CNPJ: their number and the check digits are right. */
export const isDocument = (digits: string): boolean => validarCPF(digits) || validarCNPJ(digits);

/** The digits of a CNPJ, the longer one of the two. */
const LONGEST = 14;

/** The digits of what was typed as a CPF or CNPJ; `undefined` for more of them than either has. */
export function parseDocument(typed: string): string | undefined {
  const digits = typed.replace(/\D/g, '');
  return digits.length > LONGEST ? undefined : digits;
}
