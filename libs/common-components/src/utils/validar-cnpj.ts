import { hasCnpjCheckDigits } from './check-digits';

/** The CNPJ may be written in any way. Fourteen zeros pass, too: `FieldValidation` refuses them. */
export const validarCNPJ = (cnpj?: string | null): boolean =>
  hasCnpjCheckDigits((cnpj ?? '').replace(/\D/g, ''));
