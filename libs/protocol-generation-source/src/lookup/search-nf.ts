import { notify } from '@mobile/feature-kit';
import {
  FieldValidation,
  type IProtocolInvoice,
  ProtocolGenerationClient,
} from '@mobile/ondra-br-common-components';
import { objectionToKey } from './objection-to-key';
import { type ManualData, tidyManualData } from './tidy-manual-data';

/** Says itself what is wrong with the key, and then finds nothing. */
export async function searchNFScan(key: string): Promise<IProtocolInvoice[]> {
  const objection = objectionToKey(key);
  if (!objection) return ProtocolGenerationClient.getNfByKey(key);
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
    return ProtocolGenerationClient.getNfByNumber(nf, serie, cpfCnpj);
  }
  return undefined;
}
