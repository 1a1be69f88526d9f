import 'fake-indexeddb/auto';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { largeTexts } from './large-texts';
import { preferences } from './preferences';

const phone = vi.hoisted(() => ({ platform: 'web' }));

vi.mock('./device', () => ({ platformName: () => phone.platform }));
vi.unmock('idb-keyval');
afterEach(() => {
  vi.restoreAllMocks();
  phone.platform = 'web';
});

/** The next use of the database finds its connection closed. */
function closeAtNextUse() {
  const { transaction } = IDBDatabase.prototype;
  vi.spyOn(IDBDatabase.prototype, 'transaction').mockImplementationOnce(function (
    this: IDBDatabase,
    ...asked
  ) {
    this.close();
    return transaction.apply(this, asked);
  });
}

test('large texts are stored apart from the preferences, and those of earlier versions are moved there', async () => {
  expect(await largeTexts.get('photos')).toBeNull();
  await preferences.set('photos', 'earlier');
  expect(await largeTexts.get('photos')).toBe('earlier');
  expect(await preferences.get('photos')).toBeNull();
  expect(await largeTexts.get('photos')).toBe('earlier');
  await largeTexts.set('photos', 'now');
  expect(await largeTexts.get('photos')).toBe('now');
  expect(await preferences.get('photos')).toBeNull();
});

test('on a full device, a text of an earlier version can still be read, but never replaces a newer one', async () => {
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
  closeAtNextUse();
  vi.spyOn(IDBFactory.prototype, 'open').mockImplementationOnce(() => {
    throw new DOMException('Connection lost');
  });
  await largeTexts.set('photos', 'now');
  expect(await largeTexts.get('photos')).toBe('now');
});

test('after Android has deleted the database, all texts that still fit are written again, also one whose writing had failed', async () => {
  phone.platform = 'android';
  vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const key of ['photos', 'dates', 'drafts']) await largeTexts.set(key, 'before');
  const { put } = IDBObjectStore.prototype;
  let refused = 'dates';
  vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (
    this: IDBObjectStore,
    text,
    key,
  ) {
    if (key === refused) throw new DOMException('Refused');
    return put.call(this, text, key);
  });
  await expect(largeTexts.set('dates', 'cut off')).rejects.toThrow();
  // From here on the photos don't fit any more.
  refused = 'photos';
  closeAtNextUse();
  indexedDB.deleteDatabase('large-texts');
  await largeTexts.set('drafts', 'since');
  await expect.poll(() => largeTexts.get('dates')).toBe('cut off');
  expect(await largeTexts.get('drafts')).toBe('since');
  expect(await largeTexts.get('photos')).toBeNull();
});

test('if the database can’t be made again, the app tries again only at the next writing', async () => {
  phone.platform = 'android';
  await largeTexts.set('photos', 'before');
  closeAtNextUse();
  indexedDB.deleteDatabase('large-texts');
  const { createObjectStore } = IDBDatabase.prototype;
  vi.spyOn(IDBDatabase.prototype, 'createObjectStore').mockImplementation(function (
    this: IDBDatabase,
    ...asked
  ) {
    const store = createObjectStore.apply(this, asked);
    // The making of the database is cut off before it ends.
    store.put('', '').onsuccess = () => store.transaction.abort();
    return store;
  });
  const open = vi.spyOn(IDBFactory.prototype, 'open');
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(largeTexts.set('photos', 'now')).rejects.toThrow();
  await new Promise((resolve) => setTimeout(resolve, 100));
  // Both calls belong to the writing itself, which tries twice.
  expect(open).toHaveBeenCalledTimes(2);
});

test('an iPhone’s database that neither answers nor refuses is given up, and the next call opens it again', async () => {
  phone.platform = 'ios';
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  closeAtNextUse();
  const open = vi.spyOn(IDBFactory.prototype, 'open');
  const silent = new EventTarget() as IDBOpenDBRequest;
  open.mockReturnValue(silent);
  const refused = expect(largeTexts.set('photos', 'before')).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(5000);
  await refused;
  open.mockRestore();
  await largeTexts.set('photos', 'now');
  // An answer that comes late after all begins the first writing once more.
  silent.onerror?.(new Event('error'));
  await vi.advanceTimersByTimeAsync(0);
  expect(await largeTexts.get('photos')).toBe('now');
});
