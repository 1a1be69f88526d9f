import { hasCnpjCheckDigits } from './check-digits';

/** Takes any writing, and fourteen zeros too. */
export const validarCNPJ = (cnpj?: string | null): boolean =>
  hasCnpjCheckDigits((cnpj ?? '').replace(/\D/g, ''));
