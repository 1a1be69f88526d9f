import { Unanswered } from '@mobile/feature-kit';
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

/** Calls in order, each with its answer: a status, the list of vouchers, or whether one was issued. */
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

test.each<[string, unknown[], unknown]>([
  [
    'another of that value a moment ago',
    [[voucher(1)], LOST, [voucher(1)]],
    expect.any(Unanswered),
  ],
  ['this one', [[voucher(1)], LOST, [voucher(2), voucher(1)]], { value: '10.00', isThisOne: true }],
  [
    'one that is listed with the points of the CPF',
    [[], LOST, [{ ...voucher(1), cpf: '529.982.247-25' }]],
    { value: '10.00', isThisOne: true },
  ],
  ['one, though the service failed', [[], 500, [voucher(1)]], { value: '10.00', isThisOne: true }],
  ['one that may be older', [500, LOST, [voucher(1)]], { value: '10.00', isThisOne: false }],
])('after a lost answer the customer has %s', async (store, answers, outcome) => {
  expect(await issue(store, answers)).toEqual({ outcome, issued: 1 });
});

test.each([-3, 3])('a phone whose clock is %d hours off finds what was issued', async (hours) => {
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
  expect(await issueVoucher(wanted, 'first')).toEqual({ value: '10.00', isThisOne: true });
});

test('a voucher from an earlier visit doesn’t count as paid with today’s coins', async () => {
  await issue('B031', [[], LOST, 500]);
  const found = await issue('B031', [[voucher(1)]], 'second');
  expect(found).toEqual({ outcome: { value: '10.00', isThisOne: false }, issued: 0 });
  // The user says that the customer is to have another one.
  const another = await issue('B031', [[voucher(1)], true], 'second');
  expect(another).toEqual({ outcome: { value: '10.00', isThisOne: true }, issued: 1 });
});
