import { expect, test, vi } from 'vitest';
import { persistedStore } from './persisted-store';
import { preferences } from './preferences';

type Names = 'A' | 'B' | 'C';

const stored = async () => JSON.parse((await preferences.get('key')) ?? 'null');

async function storeOf(record: object) {
  await preferences.set('key', JSON.stringify(record));
  return persistedStore<Names>('key', { owner: 'store' });
}

test('stored values that look empty count as values; only a missing one gives the default', async () => {
  const store = await storeOf({ A: false, B: '', C: null });
  await store.ready;
  expect([store.get('A', true), store.get('B', 'x'), store.get('C', 1)]).toEqual([false, '', null]);
  await store.set('A', undefined);
  expect(store.get('A', true)).toBe(true);
  expect(store.get('A')).toBeNull();
  expect(await stored()).toEqual({ B: '', C: null });
});

test('a change before the device has been read wipes nothing, and is not undone by the reading', async () => {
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
  const store = persistedStore<Names>('key', { owner: 'store' });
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
  const store = persistedStore<Names>('key', { owner: 'store' });
  await store.ready;
  await store.set('B', 1);
  expect(await stored()).toEqual({ A: 'kept', B: 1 });
  expect(store.get('A')).toBe('kept');
  read.mockRestore();
  log.mockRestore();
});

test('an entry that was added before the device could be read joins the entries that lie there', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await preferences.set('key', '{"A":["kept"]}');
  const read = vi.spyOn(preferences, 'get').mockRejectedValueOnce(new Error('busy'));
  const store = persistedStore<Names>('key', { owner: 'store' });
  await store.ready;
  expect(await store.change('A', [], (list) => [...list, 'new'])).toEqual(['kept', 'new']);
  expect(await stored()).toEqual({ A: ['kept', 'new'] });
  read.mockRestore();
  log.mockRestore();
});

test('a noted value can be read at once, and is written to the device with the next change', async () => {
  const store = persistedStore<{ RTT: number[]; TAB: string }>('store', { owner: 'store' });
  await store.ready;
  const write = vi.spyOn(preferences, 'set');
  store.setInMemory('RTT', [1]);
  store.setInMemory('RTT', [1, 2]);
  expect(store.get('RTT')).toEqual([1, 2]);
  expect(write).not.toHaveBeenCalled();
  await store.set('TAB', 'tools');
  expect(JSON.parse((await preferences.get('store')) ?? '')).toEqual({ RTT: [1, 2], TAB: 'tools' });
});

test('changes that a full device refused are written with the next one', async () => {
  const store = await storeOf({ A: 'old', B: 'old' });
  const write = vi.spyOn(preferences, 'set').mockRejectedValue(new Error('Quota'));
  await expect(store.set('A', 'new')).rejects.toThrow('Quota');
  await expect(store.remove('B')).rejects.toThrow('Quota');
  expect([store.get('A'), store.get('B')]).toEqual(['new', null]);
  write.mockRestore();
  await store.set('C', 1);
  expect(await stored()).toEqual({ A: 'new', C: 1 });
});

test('a write that an iPhone has cut off is tried again by itself', async () => {
  const store = await storeOf({ A: ['kept'] });
  await store.ready;
  const words = 'An internal error was encountered in the Indexed Database server';
  const write = vi.spyOn(preferences, 'set');
  write.mockRejectedValueOnce(new DOMException(words, 'UnknownError'));
  await store.change('A', [], (list) => [...list, 'new']);
  expect(await stored()).toEqual({ A: ['kept', 'new'] });
  write.mockRestore();
});

test.each([
  ['"text"', []],
  ['[1]', []],
  ['{"A":{"0":1}}', []],
  ['{"A":null}', []],
  ['{"A":[null,1]}', [1]],
])('where a list is expected, the stored %s reads as %j', async (text, list) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await preferences.set('key', text);
  const store = persistedStore<Names>('key', { owner: 'store' });
  await store.ready;
  expect(store.get('A', [])).toEqual(list);
  expect(await store.change('A', [], (now) => [...now, 2])).toEqual([...list, 2]);
  log.mockRestore();
});
