import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { sentText } from './donation-texts';
import { excludeSales, sendDonation } from './send-donation';

test('the message about a sent donation names its number, if the ERP gives one', () => {
  expect(sentText('0000080131')).toBe('Doação enviada com sucesso. Número da Venda 80131.');
  expect(sentText('OK')).toBe('Doação enviada com sucesso.');
});

const LOST = 504;
const BENEFICIARY = 'Lar São Vicente';

const sale = (idVdaAssist: string | number, beneficiary = BENEFICIARY) =>
  ({ idVdaAssist, beneficiary }) as IDonnationSummary;

/** Each case has a store of its own, where no earlier case has left a note. */
const donationOf = (store: string, userAD = 'MARAUJO') =>
  ({
    store,
    userAD,
    beneficiaryId: '410022',
    beneficiaryName: BENEFICIARY,
    products: [],
  }) as Partial<IDonnation> as IDonnation;

/**
 * Sends a donation when the list has sale 1, while the service gives these answers one after the other: a status, the
 * store's sales, or the number of the new sale. Gives the outcome, and how often the donation was sent.
 */
async function send(donation: IDonnation, answers: unknown[]) {
  const calls = playServices(() => {
    const next = answers.shift();
    return typeof next === 'number' ? { status: next } : { body: JSON.stringify(next) };
  });
  const outcome = await sendDonation(donation, [sale('1')]).catch(
    (error: Error) => error.constructor.name,
  );
  return [outcome, calls.filter(({ path }) => path.endsWith('/create')).length];
}

test.each([
  ['a new sale for the same beneficiary', sale('2', 'LAR SÃO VICENTE'), { possibleSales: ['2'] }],
  ['a sale for another beneficiary', sale('2', 'Mãos Amigas'), 'UnknownOutcomeError'],
  ['an old sale whose number no longer comes as a text', sale(1), 'UnknownOutcomeError'],
  ['a sale without a number', sale(''), 'UnknownOutcomeError'],
])('after a donation without an answer, %s gives %j', async (store, listed, outcome) => {
  expect(await send(donationOf(store), [LOST, [listed]])).toEqual([outcome, 1]);
});

test('a donation without an answer is sent again only when the user says that the new sale is another one', async () => {
  const donation = donationOf('B031');
  const listed = [sale('2'), sale('1')];
  expect(await send(donation, [LOST, 500])).toEqual(['UnknownOutcomeError', 1]);
  expect(await send(donation, [listed])).toEqual([{ possibleSales: ['2'] }, 0]);
  // A colleague on the same phone has sent nothing yet.
  expect(await send(donationOf('B031', 'DNASCIMENTO'), ['3'])).toEqual([{ sale: '3' }, 1]);
  await excludeSales(donation, ['2']);
  expect(await send(donation, [listed, '4'])).toEqual([{ sale: '4' }, 1]);
  expect(await send(donation, ['5'])).toEqual([{ sale: '5' }, 1]);
});

test('after a donation that has reached nobody, the next try is sent without a look at the list', async () => {
  const donation = donationOf('B035');
  const answer = { status: LOST, data: '', message: 'Failed to connect', isUnsent: true };
  vi.spyOn(DonnationsClient, 'create').mockResolvedValueOnce(answer);
  await expect(sendDonation(donation)).rejects.toThrow('Failed to connect');
  expect(await send(donation, ['10'])).toEqual([{ sale: '10' }, 1]);
});
