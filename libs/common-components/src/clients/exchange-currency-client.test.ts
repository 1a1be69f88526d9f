import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import EXClient from './exchange-currency-client';

const showError = vi.hoisted(() => vi.fn());
vi.mock('@team_tovi/kelpa', () => ({ Api: { snackbar: { error: showError } } }));

beforeEach(() => {
  showError.mockClear();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

interface Row {
  name: string;
  call(): Promise<unknown>;
  /** What the caller gets. */
  outcome: unknown;
  /** What the user reads. */
  text?: string;
}

test.each<Row>([
  {
    name: 'getTypeVoucher',
    call: () => withPermit(EXClient).getTypeVoucher(),
    outcome: [],
    text: 'Erro ao buscar tipo de vouchers e taxa de troca por voucher',
  },
  {
    name: 'createVoucher',
    call: () => withPermit(EXClient).createVoucher({} as never),
    outcome: undefined,
  },
  { name: 'validCpf', call: () => withPermit(EXClient).validCpf('529', 1), outcome: undefined },
  { name: 'getVouchers', call: () => withPermit(EXClient).getVouchers(), outcome: undefined },
])('`$name` ends after 60 seconds without an answer', async ({ call, outcome, text }) => {
  vi.stubGlobal(
    'fetch',
    (_: string, { signal }: { signal: AbortSignal }) =>
      new Promise((_, reject) => {
        signal.addEventListener('abort', () => reject(signal.reason));
      }),
  );
  const ended = vi.fn();
  const result = call().finally(ended);
  await vi.advanceTimersByTimeAsync(59_999);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(await result).toEqual(outcome);
  expect(showError.mock.calls).toEqual(text ? [[{ text, closable: true, duration: 5 }]] : []);
  vi.unstubAllGlobals();
});

test('a CPF or a voucher that the service refuses is told as refused', async () => {
  playServices(() => ({ status: 400 }));
  expect(await withPermit(EXClient).validCpf('529', 1)).toBe(false);
  expect(await withPermit(EXClient).createVoucher({} as never)).toBe(false);
  const text = 'Erro ao criar voucher, dados inválidos';
  expect(showError).toHaveBeenCalledWith({ text, closable: true, duration: 5 });
});

test('a period that is no date gives no vouchers and throws nothing', async () => {
  const calls = playServices(() => ({ body: [] }));
  expect(await withPermit(EXClient).getVouchers([new Date('')])).toBeUndefined();
  expect(calls).toEqual([]);
});
