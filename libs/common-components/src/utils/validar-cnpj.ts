import { hasCnpjCheckDigits } from './check-digits';

/**
 * Whether it is a CNPJ with the right check digits, however it is written. Fourteen zeros pass, too: `FieldValidation`
 * refuses them.
 */
export const validarCNPJ = (cnpj?: string | null): boolean =>
  hasCnpjCheckDigits((cnpj ?? '').replace(/\D/g, ''));
