import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { joinLiveLists } from './live-lists';
import { readInTurn } from './read-in-turn';

test('many tasks are read with one question, which holds for a while and only for those of which nothing is heard since', async () => {
  const tasks = ['a', 'b', 'c', 'd', 'e'].map((hash) => ({ hash, sku: hash, type: 'ae' }) as ITask);
  const [a, b, c, d, e] = tasks as [ITask, ITask, ITask, ITask, ITask];
  const listed = new Map(tasks.map((task) => [task.hash, task]));
  const find = ({ hash }: ITask) => listed.get(hash);
  onTestFinished(joinLiveLists({ find, put: () => {}, refresh: () => {} }));
  const calls = playServices(() => ({ body: { result: tasks } }));
  const asked = () => calls.splice(0).map(({ body }) => body.query.sku.$in ?? body.query.sku);

  clock.set(new Date('2026-03-02T12:00:00Z'));
  onTestFinished(() => clock.set());
  const read = readInTurn(tasks);
  expect(await Promise.all([read(a), read(b)])).toEqual([a, b]);
  expect(asked()).toEqual([['a', 'b', 'c', 'd', 'e']]);
  listed.delete('c');
  await read(c);
  expect(asked()).toEqual(['c']);
  clock.set(new Date('2026-03-02T12:00:10Z'));
  await Promise.all([read(d), read(e)]);
  expect(asked()).toEqual([['d', 'e']]);
});
