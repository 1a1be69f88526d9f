import { validarCNPJ, validarCPF } from '@mobile/ondra-br-common-components';

const LONGEST = 14;

/** Whether somebody may have this CPF or CNPJ. */
export const isDocument = (digits: string): boolean => validarCPF(digits) || validarCNPJ(digits);

/** The digits of a CPF or CNPJ as it is typed; nothing when they are more than either has. */
export function documentDigits(text: string): string | undefined {
  const digits = text.replace(/\D/g, '');
  return digits.length <= LONGEST ? digits : undefined;
}
