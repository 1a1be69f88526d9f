import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { playTaskService } from '../../../common-components/testing/play-task-service';
import { submitStep } from './submit-step';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: { show: async () => {}, hide: () => {} },
    snackbar: {
      open: ({ type, text }: Record<string, string>) => notices.push(`${type}: ${text}`),
    },
  },
}));

const NOW = '2026-03-02T12:00:00.000Z';
/** An earlier step of the same person. */
const created: ITaskHistory = {
  date_action: '2026-03-01T08:00:00-03:00',
  type_action: 'STARTED',
  type_user_action: 'MANAGER',
  userad_action: 'ASOUZA',
  username_action: 'Ana Souza',
};
const task = { hash: 'a', store: 'B031', sku: '0012', history: [created] } as ITask;
const rejected = { type_user_action: 'MANAGER', type_action: 'REJECTED' } as const;
const signed = {
  ...rejected,
  date_action: NOW,
  username_action: 'Ana Souza',
  userad_action: 'ASOUZA',
};

/**
 * Rejects the task. `steps` then has "event" if the step was logged, and "after" if what follows from a taken step has
 * run.
 */
const reject = () => {
  const steps: string[] = [];
  const isDone = submitStep(
    task,
    {
      historyEntries: [{ ...rejected, justification_action: undefined }],
      changes: { state: 'COMPLETED' },
      closesTask: true,
      texts: { success: 'Rejeitada', failure: 'Erro' },
      onSent: () => steps.push('event'),
      after: () => steps.push('after'),
    },
    { userName: 'Ana Souza', userAD: 'ASOUZA' },
  );
  return isDone.then((isDone) => ({ isDone, steps: steps.join(' ') }));
};

beforeEach(() => {
  notices.length = 0;
  clock.set(new Date(NOW));
  vi.stubGlobal('document', new EventTarget());
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => clock.set());

test('a step writes the task as the service has it now, with one more line in its history', async () => {
  const now = { ...task, stock: 77 };
  const { writes } = playTaskService(now);
  expect(await reject()).toEqual({ isDone: true, steps: 'event after' });
  expect(writes.map(({ path }) => /\w+$/.exec(path)?.[0])).toEqual(['update']);
  expect(writes[0]?.body).toEqual({
    ...now,
    state: 'COMPLETED',
    date_closed: NOW,
    user_closed: 'Ana Souza',
    history: [created, signed],
  });
  // The copy on screen stays as it was.
  expect(task.history).toEqual([created]);
  expect(notices).toEqual(['success: Rejeitada']);
});

test.each([
  ['refused', { status: 500 }, false],
  ['lost on the way', { status: 504 }, false],
  ['stored, though the answer was lost', { status: 504, isProcessed: true }, true],
])('if a step was %s, the user reads whether the service has it', async (_, fault, isDone) => {
  playTaskService(task).failWhen(({ path }) => (path.includes('update') ? fault : undefined));
  expect(await reject()).toEqual({ isDone, steps: isDone ? 'event after' : 'event' });
  expect(notices).toEqual([isDone ? 'success: Rejeitada' : 'error: Erro']);
});

test('if the task can’t be read, the step fails, and is still logged as an event', async () => {
  playTaskService(task).failWhen(() => ({ status: 500 }));
  expect(await reject()).toEqual({ isDone: false, steps: 'event' });
  expect(notices).toEqual(['error: Erro']);
});

const byColleague = { ...signed, username_action: 'Rui Lima', userad_action: 'RLIMA' };
const HANDLED = 'warning: Outra pessoa já tratou esta tarefa. Nada foi enviado.';

test.each<[string, Partial<ITask>]>([
  ['a colleague has taken a step', { history: [created, byColleague] }],
  ['the task is at another step', { internal_status: 'TO_CHECKER' }],
  ['the task is closed', { state: 'COMPLETED' }],
  [
    'an earlier try with other words has arrived',
    { history: [created, { ...signed, justification_action: 'Faltou contar' }] },
  ],
])('a step is not written over a task when %s', async (_, since) => {
  const { writes } = playTaskService({ ...task, ...since });
  expect(await reject()).toEqual({ isDone: false, steps: '' });
  expect(writes).toEqual([]);
  expect(notices).toEqual([HANDLED]);
});

test('a step whose earlier try has arrived counts as taken, and is not sent again', async () => {
  const { writes } = playTaskService({ ...task, history: [created, signed] });
  expect(await reject()).toEqual({ isDone: true, steps: 'event after' });
  expect(writes).toEqual([]);
  expect(notices).toEqual(['success: Rejeitada']);
});
