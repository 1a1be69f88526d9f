import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { stateTags } from './state-tags';

const done = { state: 'COMPLETED' } as const;
const alert = { origin: 'RIN', internal_status: 'AWAIT_DECISION' } as const;

// `task` gets a task's fields, then its history: who did what, and how much was found on the sales floor and in the
// stockroom.
test.each([
  ['a new task', task(), 'Pendente, Conferente'],
  [
    'a task that was returned and counted again',
    task({ internal_status: 'TO_PREVENTION' }, 'PREVENTION RETURNED', 'CHECKER COUNTED 1 1'),
    'Devolvido, Prevenção',
  ],
  ['an alert that waits', task(alert), 'Estoque Negativo, Gerente de loja'],
  [
    'an alert that was started',
    task({ ...alert, internal_status: 'TO_CHECKER' }),
    'Pendente, Conferente',
  ],
  [
    'a task with the inventory team',
    task({ internal_status: 'TO_ASSISTANT_APPROVAL' }),
    'Pendente, Gestão de Inventário',
  ],
  [
    'a task that was approved last',
    task(done, 'PREVENTION RETURNED', 'ASSISTANT_APPROVE APPROVED'),
    'Ajustado',
  ],
  [
    'a task that was rejected last',
    task(done, 'MANAGER APPROVED', 'ASSISTANT_TOMA REJECTED'),
    'Rejeitado',
  ],
  // Only the history tells how a task has ended.
  ['a closed task without history', task(done), 'Pendente'],
  ['a cancelled task', task({ state: 'CANCELED' }, 'PREVENTION RETURNED'), 'Cancelado'],
  ['a discarded alert', task({ ...alert, state: 'DISCARTED' }), 'Excluído'],
])('%s has the right tags', (_, judged, tags) =>
  expect(
    stateTags(judged)
      .map(({ text }) => text)
      .join(', '),
  ).toBe(tags),
);
