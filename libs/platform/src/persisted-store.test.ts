import { expect, test, vi } from 'vitest';
import { persistedStore } from './persisted-store';
import { preferences } from './preferences';

type Names = 'A' | 'B' | 'C';

const stored = async () => JSON.parse((await preferences.get('key')) ?? 'null');

async function storeOf(record: object) {
  await preferences.set('key', JSON.stringify(record));
  return persistedStore<Names>('key');
}

test('held values that look empty are values; only a missing one gives the default', async () => {
  const store = await storeOf({ A: false, B: '', C: null });
  await store.ready;
  expect([store.get('A', true), store.get('B', 'x'), store.get('C', 1)]).toEqual([false, '', null]);
  await store.set('A', undefined);
  expect(store.get('A', true)).toBe(true);
  expect(store.get('A')).toBeNull();
  expect(await stored()).toEqual({ B: '', C: null });
});

test('what changes before the load has ended neither wipes what is stored nor is undone by it', async () => {
  const store = await storeOf({ A: 'old', B: 'old', C: 'old' });
  const writes = [store.set('A', 'new'), store.remove('B')];
  expect(store.get('A')).toBe('new');
  await Promise.all(writes);
  expect(store.get('C')).toBe('old');
  expect(store.get('B')).toBeNull();
  expect(await stored()).toEqual({ A: 'new', C: 'old' });
});

test('writes that overlap leave every change in storage', async () => {
  const store = await storeOf({});
  await store.ready;
  await Promise.all([store.set('A', 1), store.set('B', 2), store.remove('C'), store.set('A', 3)]);
  expect(await stored()).toEqual({ A: 3, B: 2 });
});

test('an unreadable text counts as empty and is not shown in the log', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await preferences.set('key', '{"A":"secret');
  const store = persistedStore<Names>('key');
  await store.ready;
  expect(store.get('A', 'none')).toBe('none');
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
  await store.set('B', 1);
  expect(await stored()).toEqual({ B: 1 });
});

test('a device that fails to read is asked again before anything is written over it', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await preferences.set('key', '{"A":"kept"}');
  const read = vi.spyOn(preferences, 'get').mockRejectedValueOnce(new Error('busy'));
  const store = persistedStore<Names>('key');
  await store.ready;
  await store.set('B', 1);
  expect(await stored()).toEqual({ A: 'kept', B: 1 });
  expect(store.get('A')).toBe('kept');
  read.mockRestore();
  log.mockRestore();
});
