import { expect, test } from 'vitest';
import { dayProgress } from './day-progress';

const states = (text: string) => text.split(' ').map((state) => ({ state }));

test.each([
  [
    'a free day',
    { pending: 0, completed: 0 },
    undefined,
    undefined,
    100,
    'Nenhuma tarefa pendente',
  ],
  ['the last task', { pending: 1, completed: 2 }, undefined, 0, 66.67, '1 tarefa pendente'],
  ['approvals alone', { pending: 0, completed: 0 }, [], 3, 0, '3 tarefas pendentes'],
  [
    'everything',
    { pending: 1, completed: 2 },
    states('STARTING REVISION FINISHED'),
    2,
    50,
    '4 tarefas pendentes',
  ],
])('the progress of %s', (_, tasks, checklists, approvals, progress, description) => {
  expect(dayProgress(tasks, checklists, approvals)).toEqual({ progress, description });
});
