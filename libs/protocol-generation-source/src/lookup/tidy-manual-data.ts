import { CPF_OR_CNPJ, tidyInvoiceNumber, typedDigits } from '@mobile/platform';

/** The three texts that identify an invoice, as the user typed them. Absent until something is typed. */
export interface ManualData {
  nf?: string;
  serie?: string;
  cpfCnpj?: string;
}

/** The same three in the form that the gateway knows: without punctuation and leading zeros. */
export const tidyManualData = ({ nf = '', serie = '', cpfCnpj = '' }: ManualData) => ({
  nf: tidyInvoiceNumber(nf),
  serie: tidyInvoiceNumber(serie),
  cpfCnpj: typedDigits(cpfCnpj, CPF_OR_CNPJ),
});
