import { isDocument, notify, withOverlay } from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  validarCNPJ,
  validarCPF,
} from '@mobile/ondra-br-common-components';

/** What is wrong with a number of full length. */
export const documentError = (digits: string): string =>
  [11, 14].includes(digits.length) && !isDocument(digits) ? 'CPF ou CNPJ inválido' : '';

type Beneficiary = Pick<IDonnation, 'beneficiaryId' | 'cpf' | 'cnpj'> &
  Partial<Pick<IDonnation, 'beneficiaryName'>>;

const NOBODY: Beneficiary = { beneficiaryId: '', cpf: '', cnpj: '' };

/** Who stands in the ERP under this CPF or CNPJ; tells the user when that is nobody. */
export async function findBeneficiary(cpfCnpj: string): Promise<Beneficiary> {
  const { status, data } = await withOverlay('Buscando...', () =>
    DonnationsClient.findBeneficiary(cpfCnpj),
  );
  if (status >= 400) {
    notify('error', 'Erro ao consultar beneficiário');
    return NOBODY;
  }
  if (!data?.id) {
    notify('warning', 'Beneficiário não encontrado');
    return NOBODY;
  }
  const { id, cod = '', name } = data;
  return {
    beneficiaryId: cod,
    beneficiaryName: name,
    cpf: validarCPF(id) ? id : '',
    cnpj: validarCNPJ(id) ? id : '',
  };
}
