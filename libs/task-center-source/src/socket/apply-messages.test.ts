import type { ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { task } from '../../testing/task-user';
import { TASK_SUMMARY } from '../summary/day-counters';
import { applyMessages, type ISyncMessage } from './apply-messages';

const [a, b, c] = [task('a'), task('b'), task('c')];

const put = (hash: string, fields?: Partial<ITask>) =>
  ({ flow: 'upsert', task: task(hash, fields) }) as const;
const drop = (hash: string, category: ITask['category'] = 'task') =>
  ({ flow: 'remove', task: task(hash, { category }) }) as const;
const unknown = { flow: 'archive', task: task('a') } as unknown as ISyncMessage;

test.each<[string, ISyncMessage[], string, number, number]>([
  ['a change keeps its place', [put('b', { stock: 5 })], 'a b5 c', 0, 0],
  ['a new one comes last', [put('d')], 'a b c d', 0, 0],
  ['what leaves is done', [drop('b')], 'a c', 1, 0],
  ['what leaves without having been there, too', [drop('x', 'audit')], 'a b c', 0, 1],
  ['an entry of a tool is no work of the day', [drop('a', 'tool')], 'b c', 0, 0],
  ['the last word holds', [put('b', { stock: 5 }), put('b', { stock: 6 })], 'a b6 c', 0, 0],
  ['gone and back again', [drop('a'), put('a')], 'b c a', 1, 0],
  ['there and gone again', [put('d'), drop('d')], 'a b c', 1, 0],
  ['other news', [unknown], 'a b c', 0, 0],
])('%s', (_, messages, list, task_finished, audit_finished) => {
  const before = { tasksUnparsed: [a, b, c], tasksSummary: TASK_SUMMARY };
  const { tasksUnparsed, tasksSummary } = applyMessages(before, messages);
  expect(tasksUnparsed.map(({ hash, stock = '' }) => `${hash}${stock}`).join(' ')).toBe(list);
  const finished = task_finished + audit_finished;
  expect(tasksSummary).toEqual({ task_finished, audit_finished, finished, store: '' });
});
