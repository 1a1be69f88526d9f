import { notify } from '@mobile/feature-kit';
import {
  FieldValidation,
  type IProtocolInvoice,
  ProtocolGenerationClient,
} from '@mobile/ondra-br-common-components';
import { objectionToKey } from './objection-to-key';

/** As it is typed; what isn't yet is absent. */
export interface ManualData {
  nf?: string;
  serie?: string;
  cpfCnpj?: string;
}

/** Says itself what is wrong with the key, and then finds nothing. */
export async function searchNFScan(key: string): Promise<IProtocolInvoice[]> {
  const objection = objectionToKey(key);
  if (!objection) return ProtocolGenerationClient.getNfByKey(key);
  notify('error', objection);
  return [];
}

/** Gives nothing after it has said what is wrong with the typed data. */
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
    return ProtocolGenerationClient.getNfByNumber(nf, serie, cpfCnpj);
  }
  return undefined;
}
