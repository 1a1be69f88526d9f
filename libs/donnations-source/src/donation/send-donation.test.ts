import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { sentText } from './donation-texts';
import { forgetPendingDonation, sendDonation } from './send-donation';

test('the message about a sent donation names its number, if the ERP gives one', () => {
  expect(sentText('0000080131')).toBe('Doação enviada com sucesso. Número da Venda 80131.');
  expect(sentText('OK')).toBe('Doação enviada com sucesso.');
});

const LOST = 504;
const BENEFICIARY = 'Lar São Vicente';

const sale = (idVdaAssist: string | number, beneficiary = BENEFICIARY) =>
  ({ idVdaAssist, beneficiary }) as IDonnationSummary;

/** Each case has a store of its own, where no earlier case has left a note. */
const donationOf = (store: string, changes: Partial<IDonnation> = {}) =>
  ({
    store,
    userAD: 'MARAUJO',
    beneficiaryId: '410022',
    beneficiaryName: BENEFICIARY,
    products: [{ sku: 7, quantity: '2' }],
    ...changes,
  }) as IDonnation;

/**
 * Sends a donation while the service gives these answers one after the other: a status, the store's sales, or the number
 * of the new sale. Gives the outcome, and how often the donation was sent.
 */
async function send(donation: IDonnation, answers: unknown[], knownSales = ['1']) {
  const calls = playServices(() => {
    const next = answers.shift();
    return typeof next === 'number' ? { status: next } : { body: JSON.stringify(next) };
  });
  const outcome = await sendDonation(donation, knownSales).then(
    (result) => ('sale' in result ? result.sale : result.possible),
    (error: Error) => error.constructor.name,
  );
  return [outcome, calls.filter(({ path }) => path.endsWith('/create')).length];
}

/** The user is asked about sale 2. It may also be an earlier donation, which they have changed since. */
const asked = (earlier?: IDonnation) => ({
  sales: [expect.objectContaining({ idVdaAssist: '2' })],
  earlier,
  otherSales: ['1', '2'],
});

test.each([
  ['a new sale for the same beneficiary', sale('2', 'LAR SÃO VICENTE'), asked()],
  ['a sale for another beneficiary', sale('2', 'Mãos Amigas'), 'UnknownOutcomeError'],
  ['an old sale whose number no longer comes as a text', sale(1), 'UnknownOutcomeError'],
  ['a sale without a number', sale(''), 'UnknownOutcomeError'],
  [
    'a sale of an earlier day',
    { ...sale('2'), created_at: '2020-01-31T21:00:00.000Z' },
    'UnknownOutcomeError',
  ],
])('after a donation without an answer, %s gives %j', async (store, listed, outcome) => {
  expect(await send(donationOf(store), [LOST, [listed]])).toEqual([outcome, 1]);
});

test('an answer without a number is no answer', async () => {
  const answers = [null, [sale('2')]];
  expect(await send(donationOf('B036'), answers)).toEqual([asked(), 1]);
});

test('a donation without an answer is sent again only when the user says that the new sale is another one', async () => {
  const donation = donationOf('B031');
  const listed = [sale('2'), sale('1')];
  expect(await send(donation, [LOST, 500])).toEqual(['UnknownOutcomeError', 1]);
  expect(await send(donation, [listed])).toEqual([asked(), 0]);
  // A colleague on the same phone has sent nothing yet.
  expect(await send(donationOf('B031', { userAD: 'DNASCIMENTO' }), ['3'])).toEqual(['3', 1]);
  await forgetPendingDonation(donation);
  expect(await send(donation, [LOST, listed], ['1', '2'])).toEqual(['UnknownOutcomeError', 1]);
  expect(await send(donation, [listed, '4'])).toEqual(['4', 1]);
  expect(await send(donation, ['5'])).toEqual(['5', 1]);
});

test.each<[string, Partial<IDonnation>]>([
  ['beneficiary', { beneficiaryId: '410035', beneficiaryName: 'Mãos Amigas' }],
  ['products', { products: [{ sku: 8, quantity: '2' }] as IDonnation['products'] }],
  ['kind of order', { orderType: 'ZBRI' }],
])(
  'whoever changes the %s after a lost answer is asked before anything is sent',
  async (store, changes) => {
    const first = donationOf(store);
    const changed = donationOf(store, changes);
    const listed = [sale('2'), sale('1')];
    expect(await send(first, [LOST, 500])).toEqual(['UnknownOutcomeError', 1]);
    expect(await send(changed, [500])).toEqual(['UnknownOutcomeError', 0]);
    expect(await send(changed, [listed])).toEqual([asked(first), 0]);
    await forgetPendingDonation(changed);
    // Now the changed one gets lost, and sale 3 can only be that.
    const third = sale('3', changed.beneficiaryName);
    expect(await send(changed, [LOST, [third, ...listed]], ['1', '2'])).toEqual([
      { sales: [third], earlier: undefined, otherSales: ['1', '2', '3'] },
      1,
    ]);
  },
);

test('on the next day only the very donation that got lost is looked for', async () => {
  const lost = donationOf('B037');
  const sameGoods = donationOf('B037', {
    products: [{ sku: 7, price_current: '9.99', quantity: '2' }] as IDonnation['products'],
  });
  const next = donationOf('B037', { products: [{ sku: 8, quantity: '1' }] } as IDonnation);
  onTestFinished(() => clock.set());
  clock.set(new Date('2026-03-02T21:00:00Z'));
  expect(await send(lost, [LOST, 500])).toEqual(['UnknownOutcomeError', 1]);
  clock.set(new Date('2026-03-03T11:00:00Z'));
  expect(await send(sameGoods, [500])).toEqual(['UnknownOutcomeError', 0]);
  expect(await send(next, ['3'])).toEqual(['3', 1]);
});

test('a refusal leaves open what became of an earlier donation, and of nothing else', async () => {
  const first = donationOf('B033');
  const refused = donationOf('B033', { beneficiaryId: '410035', beneficiaryName: 'Mãos Amigas' });
  expect(await send(first, [LOST, []])).toEqual(['UnknownOutcomeError', 1]);
  expect(await send(refused, [[], 400])).toEqual(['RefusedError', 1]);
  // Sale 3 is a colleague's.
  const listed = [sale('3', 'Mãos Amigas'), sale('2')];
  expect(await send(refused, [listed])).toEqual([asked(first), 0]);
});

test('after a donation that has reached nobody, the next try is sent without a look at the list', async () => {
  const donation = donationOf('B035');
  const answer = { status: LOST, data: '', message: 'Failed to connect', isUnsent: true };
  vi.spyOn(DonnationsClient, 'create').mockResolvedValueOnce(answer);
  await expect(sendDonation(donation)).rejects.toThrow('Failed to connect');
  expect(await send(donation, ['10'])).toEqual(['10', 1]);
});
