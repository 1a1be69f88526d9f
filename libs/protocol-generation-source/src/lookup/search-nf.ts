import { fetchOnce, notify } from '@mobile/feature-kit';
import {
  FieldValidation,
  type IProtocolInvoice,
  ProtocolGenerationClient,
} from '@mobile/ondra-br-common-components';
import { objectionToKey } from './objection-to-key';

/** What identifies an invoice, as the user typed it. */
export interface ManualData {
  nf?: string;
  serie?: string;
  cpfCnpj?: string;
}

const KEPT_AS_FOUND = { because: 'The list holds the invoices as they were found' };

/** An empty list would say that there is no such invoice. */
const raiseFailure = () => {
  throw new Error('The service cannot be asked for invoices');
};

/**
 * Finds an invoice by its access key. Of a wrong key it tells the user; the scanner then says that there is none. Raises
 * when the service fails.
 */
export async function searchNFScan(key: string): Promise<IProtocolInvoice[]> {
  const objection = objectionToKey(key);
  if (!objection)
    return fetchOnce(KEPT_AS_FOUND, (readFrom) =>
      readFrom(ProtocolGenerationClient).getNfByKey(key, raiseFailure),
    );
  notify('error', objection);
  return [];
}

/**
 * Gives an empty list if there is no such invoice, and `undefined` if a field is missing or wrong: the user has been
 * told of that. Raises when the service fails.
 */
export async function searchNFManual({
  nf,
  serie,
  cpfCnpj,
}: ManualData = {}): Promise<IProtocolInvoice[] | undefined> {
  if (!nf || !serie || !cpfCnpj) {
    notify('error', 'Todos os campos são obrigatórios!');
  } else if (!FieldValidation.isValidCPF(cpfCnpj) && !FieldValidation.isValidCNPJ(cpfCnpj)) {
    notify('error', 'CPF/CNPJ inválido');
  } else {
    return fetchOnce(KEPT_AS_FOUND, (readFrom) =>
      readFrom(ProtocolGenerationClient).getNfByNumber(nf, serie, cpfCnpj, raiseFailure),
    );
  }
  return undefined;
}
