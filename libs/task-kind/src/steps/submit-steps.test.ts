import { ConflictError } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { submitSteps } from './submit-steps';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: { show: async () => {}, hide: () => {} },
    snackbar: { open: ({ text }: { text: string }) => notices.push(text) },
  },
}));

const HANDLED = new ConflictError();
const DONE = undefined;
const REFUSED = new Error();
const NOTHING_SENT = 'Outra pessoa já tratou esta tarefa. Nada foi enviado.';

// Tasks that a colleague has taken on count neither as done nor as failed.
test.each([
  ['some were refused', [DONE, REFUSED], ['some']],
  [
    'a colleague was quicker with some',
    [DONE, HANDLED, HANDLED],
    ['all', 'Outra pessoa já tratou: Vinho 1, Vinho 2.'],
  ],
  [
    'the only one left was refused',
    [HANDLED, REFUSED],
    ['none', 'Outra pessoa já tratou: Vinho 0.'],
  ],
  [
    'colleagues were quicker with all',
    [HANDLED, HANDLED],
    ['Outra pessoa já tratou: Vinho 0, Vinho 1.'],
  ],
  ['colleagues had emptied the list', [], [NOTHING_SENT]],
])('the user reads how the steps went when %s', async (_, outcomes, told) => {
  vi.stubGlobal('document', new EventTarget());
  vi.spyOn(console, 'error').mockImplementation(() => {});
  notices.length = 0;
  const tasks = outcomes.map((outcome, at) => ({
    hash: String(at),
    product_name: `VINHO ${at}`,
    outcome,
  }));
  await submitSteps(
    tasks as unknown as (ITask & { outcome?: Error })[],
    async ({ outcome }) => {
      if (outcome) throw outcome;
    },
    {
      all: 'all',
      some: 'some',
      none: 'none',
    },
  );
  expect(notices).toEqual(told);
});
