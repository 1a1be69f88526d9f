import { validarCNPJ, validarCPF } from '@mobile/ondra-br-common-components';

/** Whether these are the digits of a possible CPF or CNPJ: their number and the check digits are right. */
export const isDocument = (digits: string): boolean => validarCPF(digits) || validarCNPJ(digits);
