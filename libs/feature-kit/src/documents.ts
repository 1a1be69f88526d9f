import { validarCNPJ, validarCPF } from '@mobile/ondra-br-common-components';

/** Whether somebody may have this CPF or CNPJ. */
export const isDocument = (digits: string): boolean => validarCPF(digits) || validarCNPJ(digits);
