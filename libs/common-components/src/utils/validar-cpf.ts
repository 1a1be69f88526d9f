import { hasCpfCheckDigits } from './check-digits';

/** The CPF may be written in any way. Eleven equal digits pass, too: `FieldValidation` refuses them. */
export const validarCPF = (cpf?: string | null): boolean =>
  hasCpfCheckDigits((cpf ?? '').replace(/\D/g, ''));
