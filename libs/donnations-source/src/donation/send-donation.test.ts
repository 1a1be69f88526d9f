import type { IDonnation, IDonnationSummary } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { findSale, sentText } from './send-donation';

test('a sale is told by its number, if it has one', () => {
  expect(sentText('0000080131')).toBe('Doação enviada com sucesso. Número da Venda 80131.');
  expect(sentText('OK')).toBe('Doação enviada com sucesso.');
});

const sale = (idVdaAssist: string, beneficiary: string, hour = '12') =>
  ({
    idVdaAssist,
    beneficiary,
    created_at: `2026-03-02T${hour}:00:00.000Z`,
  }) as IDonnationSummary;

test.each([
  ['a new sale for the same people', ['1'], [sale('2', 'LAR SÃO VICENTE'), sale('1', '')], '2'],
  ['a new sale for others', ['1'], [sale('2', 'Mãos Amigas')], undefined],
  ['an old sale', ['1'], [sale('1', 'Lar São Vicente')], undefined],
  [
    'a sale made since, where the old ones are unknown',
    undefined,
    [sale('1', 'Lar São Vicente', '11'), sale('2', 'Lar São Vicente', '13')],
    '2',
  ],
  ['what has no number yet', [], [sale('', 'Lar São Vicente')], undefined],
])('%s', (_, known, now, found) => {
  const donation = { beneficiaryName: 'Lar São Vicente' } as IDonnation;
  const since = Date.parse('2026-03-02T12:00:00.000Z');
  expect(findSale({ donation, known, since }, now)?.sale).toBe(found);
});
