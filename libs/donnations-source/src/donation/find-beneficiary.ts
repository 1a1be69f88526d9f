import { fetchOnce, isDocument } from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  validarCNPJ,
  validarCPF,
} from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';

/** The error of a wrong CPF (11 digits) or CNPJ (14 digits). Empty while digits are missing, and for a right one. */
export const documentError = (digits: string): string =>
  [11, 14].includes(digits.length) && !isDocument(digits) ? 'CPF ou CNPJ inválido' : '';

type Beneficiary = Pick<IDonnation, 'beneficiaryId' | 'cpf' | 'cnpj'> &
  Partial<Pick<IDonnation, 'beneficiaryName'>>;

interface Found {
  beneficiary: Beneficiary;
  /** Why nobody was found. */
  problem?: ['error' | 'warning', string];
}

const NOBODY: Beneficiary = { beneficiaryId: '', cpf: '', cnpj: '' };

/** Finds the beneficiary whom the ERP has under this CPF or CNPJ. */
export async function findBeneficiary(cpfCnpj: string): Promise<Found> {
  const { status, data } = await fetchOnce(
    { because: 'A donation keeps the beneficiary with whom it was begun' },
    (readFrom) => readFrom(DonnationsClient).findBeneficiary(cpfCnpj),
  );
  if (status >= 400) {
    return { beneficiary: NOBODY, problem: ['error', 'Erro ao consultar beneficiário'] };
  }
  if (!data?.id) {
    return { beneficiary: NOBODY, problem: ['warning', 'Beneficiário não encontrado'] };
  }
  const { cod = '', name } = data;
  // The service may send the number without its first zeros. The typed one has them.
  const id = isSameCode(data.id, cpfCnpj) ? cpfCnpj : data.id;
  return {
    beneficiary: {
      beneficiaryId: cod,
      beneficiaryName: name,
      cpf: validarCPF(id) ? id : '',
      cnpj: validarCNPJ(id) ? id : '',
    },
  };
}
