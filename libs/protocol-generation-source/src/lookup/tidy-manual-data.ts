import { CPF_OR_CNPJ, tidyInvoiceNumber, typedDigits } from '@mobile/platform';

/** What tells an invoice from all others, as it is typed; what isn't yet is absent. */
export interface ManualData {
  nf?: string;
  serie?: string;
  cpfCnpj?: string;
}

/** As the gateway knows it. Invoices print their series with leading zeros, too. */
export const tidyManualData = ({ nf = '', serie = '', cpfCnpj = '' }: ManualData) => ({
  nf: tidyInvoiceNumber(nf),
  serie: tidyInvoiceNumber(serie),
  cpfCnpj: typedDigits(cpfCnpj, CPF_OR_CNPJ),
});
