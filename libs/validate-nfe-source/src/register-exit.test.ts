import type { INFeLookup } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../common-components/testing/play-services';
import { registerExit } from './register-exit';

vi.spyOn(console, 'error').mockImplementation(() => {});

const header = { DOCNUM: '7', LOJA: '0031', NFENUM: '1', SERIE: '1' };
const invoice = (key: string, exits: object[] = []) =>
  ({ I_ACESS_KEY: key, ET_HEADER: [header], ET_CHECK_SAIDA: exits }) as unknown as INFeLookup;
const gone = [{ DATA_SAIDA: '20260302' }];

/** The goods may have left: nobody has answered, not even the look-up after it. */
test.each<[string, unknown, steps: string]>([
  ['nobody can tell, so nothing is sent', 500, 'findByCode'],
  ['they have, and only their receiver is recorded', invoice('', gone), 'findByCode create'],
  ['they have not, and leave now', invoice(''), 'findByCode validateByCode create'],
])('the next try asks the ERP first: %s', async (_, answer, steps) => {
  const key = steps;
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
