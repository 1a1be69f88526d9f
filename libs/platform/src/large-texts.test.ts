import 'fake-indexeddb/auto';
import { afterEach, expect, test, vi } from 'vitest';
import { largeTexts } from './large-texts';
import { preferences } from './preferences';

vi.unmock('idb-keyval');
afterEach(() => vi.restoreAllMocks());

test('texts lie apart from the preferences, also those that earlier versions kept there', async () => {
  expect(await largeTexts.get('photos')).toBeNull();
  await preferences.set('photos', 'earlier');
  expect(await largeTexts.get('photos')).toBe('earlier');
  expect(await preferences.get('photos')).toBeNull();
  expect(await largeTexts.get('photos')).toBe('earlier');
  await largeTexts.set('photos', 'now');
  expect(await largeTexts.get('photos')).toBe('now');
  expect(await preferences.get('photos')).toBeNull();
});

test('a full device still gives what earlier versions kept, and not over what is newer', async () => {
  await preferences.set('dates', 'earlier');
  const full = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('No room', 'QuotaExceededError');
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await largeTexts.get('dates')).toBe('earlier');
  await expect(largeTexts.set('dates', 'now')).rejects.toThrow();
  expect(await largeTexts.get('dates')).toBe('earlier');
  full.mockRestore();
  await largeTexts.set('dates', 'now');
  expect(await largeTexts.get('dates')).toBe('now');
});

test('a text is kept, though its database has closed and opens only at the second try', async () => {
  await largeTexts.set('photos', 'before');
  const { transaction } = IDBDatabase.prototype;
  vi.spyOn(IDBDatabase.prototype, 'transaction').mockImplementationOnce(function (
    this: IDBDatabase,
    ...asked
  ) {
    this.close();
    return transaction.apply(this, asked);
  });
  vi.spyOn(IDBFactory.prototype, 'open').mockImplementationOnce(() => {
    throw new DOMException('Connection lost');
  });
  await largeTexts.set('photos', 'now');
  expect(await largeTexts.get('photos')).toBe('now');
});
