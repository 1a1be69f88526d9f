import { storedPendingWrites } from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { sentText } from './donation-texts';
import { donationSubject, findSale, markSaleAsTaken } from './pending-donation';
import { sendDonation } from './send-donation';

vi.spyOn(console, 'error').mockImplementation(() => {});

test('the message about a sent donation names its number, if the ERP gives one', () => {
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
    rule: 'a new sale for the same beneficiary is taken for this donation',
    known: ['1'],
    listed: [sale('2', 'LAR SÃO VICENTE'), sale('1', '')],
    found: '2',
  },
  {
    rule: 'a new sale for another beneficiary isn’t taken for this donation',
    known: ['1'],
    listed: [sale('2', 'Mãos Amigas')],
  },
  {
    rule: 'an old sale isn’t taken for this donation',
    known: ['1'],
    listed: [sale('1', 'Lar São Vicente')],
  },
  {
    rule: 'an old sale isn’t taken for this donation, even if its number no longer comes as a text',
    known: ['1'],
    listed: [sale(1, 'Lar São Vicente')],
  },
  {
    rule: 'if the old sales are unknown, the first sale after the sending is taken for this donation',
    listed: [sale('1', 'Lar São Vicente', '11'), sale('2', 'Lar São Vicente', '13')],
    found: '2',
  },
  {
    rule: 'if the old sales are unknown, the first one is also found by the store’s time, three hours behind UTC',
    listed: [sale('1', 'Lar São Vicente', '08'), sale('2', 'Lar São Vicente', '09')],
    found: '2',
  },
  {
    rule: 'the earlier of two new sales is taken for this donation, the later one for a colleague’s',
    known: ['1'],
    listed: [sale('3', 'Lar São Vicente', '14'), sale('2', 'Lar São Vicente', '13')],
    found: '2',
  },
  {
    rule: 'a sale without a number isn’t taken for this donation',
    known: [],
    listed: [sale('', 'Lar São Vicente')],
  },
])('after a donation without an answer: $rule', ({ known, listed, found }) => {
  const donation = { beneficiaryName: 'Lar São Vicente' } as IDonnation;
  const since = Date.parse('2026-03-02T12:00:00.000Z');
  clock.set(new Date(since));
  onTestFinished(() => clock.set());
  expect(findSale({ donation, known, since }, listed)?.sale).toBe(found);
});

const LOST = 504;
const arrived = [sale('7', 'Lar São Vicente')];

/** `version` tells a changed donation from the first one. */
const donationOf = (store: string, userAD: string, version = 'first') =>
  ({
    store,
    userAD,
    beneficiaryId: version,
    beneficiaryName: 'Lar São Vicente',
    products: [],
  }) as Partial<IDonnation> as IDonnation;

/**
 * Sends a donation, while the service gives these answers one after the other: a status, the store's sales, or the
 * number of the new sale. Tells which version of the donation got which sale, or the error, and how often it was sent.
 */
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
    // The answers, in order: the sales before the sending, the sending itself, and the sales after a lost answer.
    store: 'B033',
    end: 'lost, too',
    answers: [[], LOST, 500],
    error: 'UnknownOutcomeError',
    owner: 'changed',
  },
  { store: 'B034', end: 'refused', answers: [[], 400], error: 'RefusedError', owner: 'first' },
])(
  'when a lost donation is changed, and the changed one is $end, a sale that is found later belongs to the $owner one',
  async ({ store, answers, error, owner }) => {
    const changed = donationOf(store, 'MARAUJO', 'changed');
    expect(await send(donationOf(store, 'MARAUJO'), [LOST, []])).toBe(
      'UnknownOutcomeError, 1 sent',
    );
    expect(await send(changed, answers)).toBe(`${error}, 1 sent`);
    expect(await send(changed, [arrived])).toBe(`${owner} 7, 0 sent`);
  },
);

test('a donation without an answer isn’t confused with a colleague’s from the same phone, for the same beneficiary', async () => {
  const [mine, theirs] = [donationOf('B031', 'MARAUJO'), donationOf('B031', 'DNASCIMENTO')];
  expect(await send(mine, [LOST, 500])).toBe('UnknownOutcomeError, 1 sent');
  expect(await send(theirs, ['0000000008'])).toBe('first 0000000008, 1 sent');
  // The app does this once a donation is sent.
  await markSaleAsTaken({ donation: theirs, sale: '0000000008' });
  const listed = [sale('8', 'Lar São Vicente'), ...arrived];
  expect(await send(mine, [listed])).toBe('first 7, 0 sent');
});

test('after a donation that has reached nobody, a colleague’s sale isn’t looked for: the next try is sent', async () => {
  const donation = donationOf('B035', 'MARAUJO');
  const answer = { status: LOST, data: '', message: 'Failed to connect', isUnsent: true };
  vi.spyOn(DonnationsClient, 'create').mockResolvedValueOnce(answer);
  await expect(sendDonation(donation, [])).rejects.toThrow('Failed to connect');
  expect(await send(donation, ['10'])).toBe('first 10, 1 sent');
});

describe('when the store’s sales could not be read before a donation whose answer got lost', () => {
  /** Sends the donation at noon, and once more later. The list has this sale, and the next new one would be 12. */
  async function sendTwice(store: string, created_at: string, later: string) {
    const listed = [{ ...sale('7', 'Lar São Vicente'), created_at }];
    const donation = donationOf(store, 'MARAUJO');
    onTestFinished(() => clock.set());
    clock.set(new Date('2026-03-02T12:00:00.000Z'));
    playServices(({ path }) =>
      path.endsWith('/create') ? { status: LOST } : { body: JSON.stringify(listed) },
    );
    await expect(sendDonation(donation, undefined)).rejects.toThrow();
    clock.set(new Date(later));
    return send(donation, [listed, '12']);
  }

  test('a colleague’s sale of the same morning is never taken for it, if the list turns out to have real UTC times', async () => {
    expect(await sendTwice('B036', '2026-03-02T10:30:00.000Z', '2026-03-02T14:00:00.000Z')).toBe(
      'first 12, 1 sent',
    );
  });

  test('its sale is found later, even if the phone’s clock is an hour slow', async () => {
    expect(await sendTwice('B037', '2026-03-02T10:03:00.000Z', '2026-03-02T13:30:00.000Z')).toBe(
      'first 7, 0 sent',
    );
  });
});

test('a note that an older version has left about a lost donation is found by its sender', async () => {
  const donation = donationOf('B032', 'MARAUJO');
  await storedPendingWrites(donationSubject('B032')).set('sale', { note: { donation, known: [] } });
  expect(await send(donationOf('B032', 'DNASCIMENTO'), ['9'])).toBe('first 9, 1 sent');
  expect(await send(donation, [arrived])).toBe('first 7, 0 sent');
  expect(await send(donation, ['10'])).toBe('first 10, 1 sent');
});
