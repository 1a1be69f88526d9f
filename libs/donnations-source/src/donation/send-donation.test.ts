import { keptDoubts } from '@mobile/feature-kit';
import type { IDonnation, IDonnationSummary } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { sentText } from './donation-texts';
import { claimSale, donationIn, findSale } from './lost-donation';
import { sendDonation } from './send-donation';

vi.spyOn(console, 'error').mockImplementation(() => {});

test('a sale is told by its number, if it has one', () => {
  expect(sentText('0000080131')).toBe('Doação enviada com sucesso. Número da Venda 80131.');
  expect(sentText('OK')).toBe('Doação enviada com sucesso.');
});

const sale = (idVdaAssist: string | number, beneficiary: string, hour = '12') =>
  ({
    idVdaAssist,
    beneficiary,
    created_at: `2026-03-02T${hour}:00:00.000Z`,
  }) as IDonnationSummary;

test.each([
  {
    name: 'a new sale for the same people',
    known: ['1'],
    now: [sale('2', 'LAR SÃO VICENTE'), sale('1', '')],
    found: '2',
  },
  { name: 'a new sale for others', known: ['1'], now: [sale('2', 'Mãos Amigas')] },
  { name: 'an old sale', known: ['1'], now: [sale('1', 'Lar São Vicente')] },
  { name: 'an old sale with a number', known: ['1'], now: [sale(1, 'Lar São Vicente')] },
  {
    name: 'a sale made since, where the old ones are unknown',
    now: [sale('1', 'Lar São Vicente', '11'), sale('2', 'Lar São Vicente', '13')],
    found: '2',
  },
  {
    name: 'two new sales, the newer one being that of a colleague',
    known: ['1'],
    now: [sale('3', 'Lar São Vicente', '14'), sale('2', 'Lar São Vicente', '13')],
    found: '2',
  },
  { name: 'a sale without a number', known: [], now: [sale('', 'Lar São Vicente')] },
])('$name', ({ known, now, found }) => {
  const donation = { beneficiaryName: 'Lar São Vicente' } as IDonnation;
  const since = Date.parse('2026-03-02T12:00:00.000Z');
  expect(findSale({ donation, known, since }, now)?.sale).toBe(found);
});

const LOST = 504;
const arrived = [sale('7', 'Lar São Vicente')];

const donationOf = (store: string, userAD: string, beneficiaryId = 'first') =>
  ({
    store,
    userAD,
    beneficiaryId,
    beneficiaryName: 'Lar São Vicente',
    products: [],
  }) as Partial<IDonnation> as IDonnation;

/** Calls in order, each with its answer: a status, the store's sales, or the number of the new one. */
async function send(donation: IDonnation, answers: unknown[]) {
  const calls = playServices(() => {
    const next = answers.shift();
    return typeof next === 'number' ? { status: next } : { body: JSON.stringify(next) };
  });
  const outcome = await sendDonation(donation, []).then(
    ({ donation, sale }) => `${donation.beneficiaryId} ${sale}`,
    (error: Error) => error.constructor.name,
  );
  const sent = calls.filter(({ path }) => path.endsWith('/create')).length;
  return `${outcome}, ${sent} sent`;
}

test.each([
  {
    store: 'lost',
    answers: [[], LOST, 500],
    outcome: 'Unanswered, 1 sent',
    found: 'changed 7, 0 sent',
  },
  { store: 'refused', answers: [[], 400], outcome: 'Refused, 1 sent', found: 'first 7, 0 sent' },
])(
  'after a lost donation, and a changed one that was $store, the sale that turns up is the last donation that can have arrived',
  async ({ store, answers, outcome, found }) => {
    const changed = donationOf(store, 'MARAUJO', 'changed');
    expect(await send(donationOf(store, 'MARAUJO'), [LOST, []])).toBe('Unanswered, 1 sent');
    expect(await send(changed, answers)).toBe(outcome);
    expect(await send(changed, [arrived])).toBe(found);
  },
);

test('a colleague on the same phone sends a donation of their own, for the same people', async () => {
  const [mine, theirs] = [donationOf('B031', 'MARAUJO'), donationOf('B031', 'DNASCIMENTO')];
  expect(await send(mine, [LOST, 500])).toBe('Unanswered, 1 sent');
  expect(await send(theirs, ['0000000008'])).toBe('first 0000000008, 1 sent');
  await claimSale({ donation: theirs, sale: '0000000008' });
  const now = [sale('8', 'Lar São Vicente'), ...arrived];
  expect(await send(mine, [now])).toBe('first 7, 0 sent');
});

test('a note that an older version has left about a lost donation is found by its sender', async () => {
  const donation = donationOf('B032', 'MARAUJO');
  await keptDoubts(donationIn('B032')).set('sale', { note: { donation, known: [] } });
  expect(await send(donationOf('B032', 'DNASCIMENTO'), ['9'])).toBe('first 9, 1 sent');
  expect(await send(donation, [arrived])).toBe('first 7, 0 sent');
  expect(await send(donation, ['10'])).toBe('first 10, 1 sent');
});
