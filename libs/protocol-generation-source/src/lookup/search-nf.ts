import { askOnce, notify } from '@mobile/feature-kit';
import {
  FieldValidation,
  type IProtocolInvoice,
  ProtocolGenerationClient,
} from '@mobile/ondra-br-common-components';
import { objectionToKey } from './objection-to-key';
import { type ManualData, tidyManualData } from './tidy-manual-data';

const FOUND = { because: 'The list holds the invoices as they were found' };

/** Says itself what is wrong with the key, and then finds nothing. */
export async function searchNFScan(key: string): Promise<IProtocolInvoice[]> {
  const objection = objectionToKey(key);
  if (!objection) return askOnce(FOUND, (from) => from(ProtocolGenerationClient).getNfByKey(key));
  notify('error', objection);
  return [];
}

/** Gives nothing after it has said what is wrong with the typed data. */
export async function searchNFManual(
  typed: ManualData = {},
): Promise<IProtocolInvoice[] | undefined> {
  const { nf, serie, cpfCnpj } = tidyManualData(typed);
  if (!nf || !serie || !cpfCnpj) {
    notify('error', 'Todos os campos são obrigatórios!');
  } else if (!FieldValidation.isValidCPF(cpfCnpj) && !FieldValidation.isValidCNPJ(cpfCnpj)) {
    notify('error', 'CPF/CNPJ inválido');
  } else {
    return askOnce(FOUND, (from) =>
      from(ProtocolGenerationClient).getNfByNumber(nf, serie, cpfCnpj),
    );
  }
  return undefined;
}
