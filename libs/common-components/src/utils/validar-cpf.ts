import { hasCpfCheckDigits } from './check-digits';

/**
 * Whether it is a CPF with the right check digits, however it is written. Eleven equal digits pass, too:
 * `FieldValidation` refuses them.
 */
export const validarCPF = (cpf?: string | null): boolean =>
  hasCpfCheckDigits((cpf ?? '').replace(/\D/g, ''));
