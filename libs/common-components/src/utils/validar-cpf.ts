import { hasCpfCheckDigits } from './check-digits';

/** Takes any writing, and eleven equal digits too. */
export const validarCPF = (cpf?: string | null): boolean =>
  hasCpfCheckDigits((cpf ?? '').replace(/\D/g, ''));
