import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { createBatchReader } from './create-batch-reader';
import { registerTaskCenterLists } from './task-center-lists';

const tasks = ['a', 'b', 'c', 'd', 'e'].map((hash) => ({ hash, sku: hash, type: 'ae' }) as ITask);
const [a, b, c, d, e] = tasks as [ITask, ITask, ITask, ITask, ITask];

/** Begins a run over all five tasks, which the lists hold at first. */
function begin() {
  const listed = new Map(tasks.map((task) => [task.hash, task]));
  const find = ({ hash }: ITask) => listed.get(hash);
  onTestFinished(
    registerTaskCenterLists({
      find,
      findNewerCopy: () => undefined,
      put: () => {},
      refresh: () => {},
    }),
  );
  const calls = playServices(() => ({ body: { result: tasks } }));
  /** The SKUs of each call since the last look. */
  const asked = () => calls.splice(0).map(({ body }) => body.query.sku.$in ?? body.query.sku);
  return { read: createBatchReader(tasks), listed, asked };
}

test('one call reads all tasks of a run, and its answer counts for ten seconds', async () => {
  clock.set(new Date('2026-03-02T12:00:00Z'));
  onTestFinished(() => clock.set());
  const { read, listed, asked } = begin();
  expect(await Promise.all([read(a), read(b)])).toEqual([a, b]);
  expect(asked()).toEqual([['a', 'b', 'c', 'd', 'e']]);
  // The lists no longer have the task `c`: something has happened to it, so it is asked for again.
  listed.delete('c');
  await read(c);
  expect(asked()).toEqual(['c']);
  clock.set(new Date('2026-03-02T12:00:10Z'));
  await Promise.all([read(d), read(e)]);
  expect(asked()).toEqual([['d', 'e']]);
});

test('without a live connection, or once it is lost, each task is asked for by itself', async () => {
  const { read, listed, asked } = begin();
  // Lists without a live connection find no task.
  listed.clear();
  expect(await Promise.all([read(a), read(b)])).toEqual([a, b]);
  expect(asked()).toEqual(['a', 'b']);
  for (const task of [c, d, e]) listed.set(task.hash, task);
  await read(c);
  expect(asked()).toEqual([['c', 'd', 'e']]);
  listed.clear();
  await Promise.all([read(d), read(e)]);
  expect(asked()).toEqual(['d', 'e']);
});

test('a task that a colleague has taken on while the answer was on its way is read again', async () => {
  const { read, listed, asked } = begin();
  listed.set('b', { ...b, history: [{ type_action: 'APPROVED' }] as ITask['history'] });
  await Promise.all([read(a), read(b)]);
  expect(asked()).toEqual([['a', 'b', 'c', 'd', 'e'], 'b']);
});
