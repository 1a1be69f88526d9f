import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { findBeneficiary } from './find-beneficiary';

test.each([
  [{ id: '01234567000195', cod: '0000410022' }, '0000410022'],
  [{ id: 1234567000195, cod: 410022 }, '410022'],
])(
  'a beneficiary that the service sends as %j gets the CNPJ that was typed',
  async (body, beneficiaryId) => {
    playServices(() => ({ body }));
    const { beneficiary } = await findBeneficiary('01234567000195');
    expect(beneficiary).toMatchObject({ beneficiaryId, cnpj: '01234567000195', cpf: '' });
  },
);
