import { UnknownOutcomeError } from '@mobile/feature-kit';
import type { INewVoucher } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { issueVoucher } from './issue-voucher';

vi.spyOn(console, 'error').mockImplementation(() => {});

const CPF = '52998224725';
const voucher = (id: number, created_at = new Date().toISOString()) => ({
  id,
  value: '10.00',
  cpf: CPF,
  created_at,
});

/**
 * Issues a voucher, while the service gives these answers one after the other: a status, the customer's vouchers, or
 * whether it has issued the new one. Gives the outcome, and how many vouchers were requested.
 */
async function issue(store: string, answers: unknown[], visit = 'first') {
  const calls = playServices(() => {
    const next = answers.shift();
    return typeof next === 'number' ? { status: next } : { body: JSON.stringify(next) };
  });
  const wanted = { cpf: CPF, store, totalVoucherValue: '10.00' } as INewVoucher;
  const outcome = await issueVoucher(wanted, visit).catch((error: Error) => error);
  return { outcome, issued: calls.filter(({ method }) => method === 'POST').length };
}

const LOST = 504;

interface Case {
  rule: string;
  /** The customer's vouchers before the request, or a failure to read them. */
  before: object[] | number;
  request: number | null;
  after: object[];
  outcome: unknown;
}

test.each<Case>([
  {
    rule: 'a voucher that the customer had before doesn’t count as the requested one',
    before: [voucher(1)],
    request: LOST,
    after: [voucher(1)],
    outcome: expect.any(UnknownOutcomeError),
  },
  {
    rule: 'a new voucher counts as the requested one',
    before: [voucher(1)],
    request: LOST,
    after: [voucher(2), voucher(1)],
    outcome: { value: '10.00', isForTheseCoins: true },
  },
  {
    rule: 'a new voucher counts, too, if it is listed with the points of the CPF',
    before: [],
    request: LOST,
    after: [{ ...voucher(1), cpf: '529.982.247-25' }],
    outcome: { value: '10.00', isForTheseCoins: true },
  },
  {
    rule: 'a new voucher counts although the service has reported a failure',
    before: [],
    request: 500,
    after: [voucher(1)],
    outcome: { value: '10.00', isForTheseCoins: true },
  },
  {
    rule: 'a new voucher counts although the answer was empty',
    before: [],
    request: null,
    after: [voucher(1)],
    outcome: { value: '10.00', isForTheseCoins: true },
  },
  {
    rule: 'a voucher may be older if the earlier ones could not be read',
    before: 500,
    request: LOST,
    after: [voucher(1)],
    outcome: { value: '10.00', isForTheseCoins: false },
  },
])('without a clear answer: $rule', async ({ rule, before, request, after, outcome }) => {
  // Each case has a store of its own, where no earlier case has left a note.
  expect(await issue(rule, [before, request, after])).toEqual({ outcome, issued: 1 });
});

test.each([-3, 3])(
  'a phone whose clock is %d hours off finds the issued voucher',
  async (hours) => {
    const created_at = new Date(Date.now() - hours * 60 * 60_000).toISOString();
    const issued: object[] = [];
    playServices(({ method, path }) => {
      if (method === 'POST') {
        issued.push(voucher(1, created_at));
        return { status: LOST };
      }
      const { initial = '', final = '' } = Object.fromEntries(new URLSearchParams(path));
      return { body: created_at >= initial && created_at <= final ? issued : [] };
    });
    const wanted = { cpf: CPF, store: `B${hours}`, totalVoucherValue: '10.00' } as INewVoucher;
    expect(await issueVoucher(wanted, 'first')).toEqual({ value: '10.00', isForTheseCoins: true });
  },
);

test('a voucher from an earlier visit doesn’t count as paid with today’s coins', async () => {
  // On the first visit, nobody could tell whether the voucher was issued.
  await issue('B031', [[], LOST, 500]);
  const found = await issue('B031', [[voucher(1)]], 'second');
  expect(found).toEqual({ outcome: { value: '10.00', isForTheseCoins: false }, issued: 0 });
  // The user says that the customer is to have another one.
  const another = await issue('B031', [[voucher(1)], true], 'second');
  expect(another).toEqual({ outcome: { value: '10.00', isForTheseCoins: true }, issued: 1 });
});
