import { RefusedError, UnknownOutcomeError } from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, onTestFinished, test, vi } from 'vitest';
import { sentText } from './donation-texts';
import { findPossibleSales, sendDonation } from './send-donation';

test('the message about a sent donation names its number, if the ERP gives one', () => {
  expect(sentText('0000080131')).toBe('Doação enviada com sucesso. Número da Venda 80131.');
  expect(sentText('OK')).toBe('Doação enviada com sucesso.');
});

const sale = (idVdaAssist: string | number, changes: Partial<IDonnationSummary> = {}) =>
  ({
    idVdaAssist,
    beneficiary: 'LAR SÃO VICENTE',
    created_at: '2026-03-02T19:00:00.000Z',
    ...changes,
  }) as IDonnationSummary;

test.each([
  ['a new sale for the same beneficiary', true, sale('2'), [sale('1')]],
  ['a sale for another beneficiary', false, sale('2', { beneficiary: 'Mãos Amigas' }), []],
  ['an old sale whose number no longer comes as a text', false, sale(1), [sale('1')]],
  ['a sale without a number', false, sale(''), []],
  ['a sale of today, if the earlier ones are unknown,', true, sale('2'), undefined],
  [
    'a sale of yesterday, if the earlier ones are unknown,',
    false,
    sale('2', { created_at: '2026-03-01T19:00:00.000Z' }),
    undefined,
  ],
])('%s may be the donation without an answer: %j', (_, isPossible, listed, salesBefore) => {
  onTestFinished(() => clock.set());
  clock.set(new Date('2026-03-02T21:00:00Z'));
  const lost = { beneficiaryName: 'Lar São Vicente', salesBefore, at: 0 };
  expect(findPossibleSales([listed], lost)).toEqual(isPossible ? [listed] : []);
});

test.each([
  ['without a number', { status: 200, data: '' }, UnknownOutcomeError],
  [
    'from the phone, which has reached nobody,',
    { status: 504, data: '', isUnsent: true },
    RefusedError,
  ],
])('an answer %s gives %o', async (_, answer, expected) => {
  vi.spyOn(DonnationsClient, 'create').mockResolvedValueOnce({ message: '', ...answer });
  await expect(sendDonation({ products: [] } as unknown as IDonnation)).rejects.toThrow(expected);
});
