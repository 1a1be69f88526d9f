import type { INFeLookup } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../common-components/testing/play-services';
import { registerExit } from './register-exit';

vi.spyOn(console, 'error').mockImplementation(() => {});

const header = { DOCNUM: '7', LOJA: '0031', NFENUM: '1', SERIE: '1' };
const invoice = (key: string, exits: object[] = []) =>
  ({ I_ACESS_KEY: key, ET_HEADER: [header], ET_CHECK_SAIDA: exits }) as unknown as INFeLookup;
const exits = [{ DATA_SAIDA: '20260302' }];

// `answer` is what the ERP says of the exit at the second try. `steps` are the calls of that try: the question about
// the exit (`findByCode`), the exit (`validateByCode`), and the record of the receiver (`create`).
test.each<{ rule: string; answer: unknown; steps: string }>([
  {
    rule: 'nothing is sent while the ERP can’t say whether they have left',
    answer: 500,
    steps: 'findByCode',
  },
  {
    rule: 'only their receiver is recorded if they have left',
    answer: invoice('', exits),
    steps: 'findByCode create',
  },
  {
    rule: 'they leave now if they haven’t yet',
    answer: invoice(''),
    steps: 'findByCode validateByCode create',
  },
])('at the second try for goods that may have left, $rule', async ({ answer, steps }) => {
  // Each case has an invoice of its own, so that no note of another case is found.
  const key = steps;
  // In the first try neither the exit nor the look-up after it gets an answer.
  const answers: unknown[] = [504, 504, answer];
  const calls = playServices(() => {
    const next = answers.shift();
    return typeof next === 'number' ? { status: next } : { body: next ?? {} };
  });
  const run = () =>
    registerExit(
      { storeId: 'B031', subject: key },
      invoice(key),
      { name: 'João', document: '529' },
      'ANA',
    ).catch(() => undefined);
  await run();
  calls.length = 0;
  await run();
  expect(calls.map(({ path }) => path.split('/').at(-1)).join(' ')).toBe(steps);
});
