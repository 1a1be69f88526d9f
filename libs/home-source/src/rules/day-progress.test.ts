import { expect, test } from 'vitest';
import { dayProgress } from './day-progress';

const states = (text: string) => text.split(' ').map((state) => ({ state }));

test.each([
  {
    day: 'a free day',
    tasks: { pending: 0, completed: 0 },
    progress: 100,
    description: 'Nenhuma tarefa pendente',
  },
  {
    day: 'the last task',
    tasks: { pending: 1, completed: 2 },
    approvals: 0,
    progress: 66.67,
    description: '1 tarefa pendente',
  },
  {
    day: 'approvals alone',
    tasks: { pending: 0, completed: 0 },
    checklists: [],
    approvals: 3,
    progress: 0,
    description: '3 tarefas pendentes',
  },
  {
    day: 'everything',
    tasks: { pending: 1, completed: 2 },
    checklists: states('STARTING REVISION FINISHED'),
    approvals: 2,
    progress: 50,
    description: '4 tarefas pendentes',
  },
])('the progress of $day', ({ tasks, checklists, approvals, progress, description }) => {
  expect(dayProgress(tasks, checklists, approvals)).toEqual({ progress, description });
});
