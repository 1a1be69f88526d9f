import 'fake-indexeddb/auto';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import { type Daily, getLocalPhotos } from '../daily';
import { isStorageFull, LocalDbClient } from './local-db-client';
import type { Selector } from './selector';

const phone = vi.hoisted(() => ({ platform: 'web' }));

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: {
    isNativePlatform: () => phone.platform !== 'web',
    getPlatform: () => phone.platform,
  },
}));

/** A document that can't be stored, since one of its members is a function: writing it fails. */
const unstorable = (document: Daily): Daily => ({ ...document, name: (() => {}) as never });

const open = () => new LocalDbClient<Daily>({ db_name: 'test', filesOf: getLocalPhotos });
let db = open();
// When it is 22:30 in the store, the next day has begun in UTC.
beforeEach(() => atStoreTime('22:30'));
afterEach(() => db.removeAll());

test('a document outlives the app, and keeps what a later write does not name', async () => {
  await db.addOrUpdate(checklist({ name: 'Limpeza' }));
  db = open();
  expect(await db.addOrUpdate({ _id: 'opening', state: 'REVISION' })).toBe(true);
  expect(await db.get('opening')).toMatchObject({
    name: 'Limpeza',
    state: 'REVISION',
    last_updated: '2026-03-03T01:30:00.000Z',
  });
});

test('writes that come together lose nothing of each other', async () => {
  await db.addOrUpdate(checklist({ total: 0 }));
  const before = await db.get('opening');
  const addOne = (stored = checklist()) => ({ ...stored, total: stored.total + 1 });
  await Promise.all(Array.from({ length: 20 }, () => db.change('opening', addOne)));
  const after = await db.get('opening');
  expect(after.total).toBe(20);
  expect(after._rev).not.toBe(before._rev);
});

test('an unsent checklist is found until it is sent', async () => {
  await db.addOrUpdate(checklist({ _id: 'never saved here' }));
  await db.addOrUpdate(checklist({ _id: 'sent', sync: true }));
  await db.addOrUpdate(checklist({ _id: 'waiting', sync: false }));
  expect(await db.findUnsent()).toEqual(['waiting']);
  const { docs } = await db.find({ selector: { sync: false } });
  expect(docs).toEqual([await db.get('waiting')]);
  await db.addOrUpdate({ _id: 'waiting', sync: true });
  expect(await db.findUnsent()).toEqual([]);
});

test('files come and go with the document that names them', async () => {
  const withPhotos = (...images: string[]) =>
    checklist({ resolutions: [answer('a', 0, { images })] });
  await db.change('opening', () => withPhotos('first', 'second'), { first: '1', second: '2' });
  expect(await db.readFile('first')).toBe('1');
  await db.change('opening', () => withPhotos('second', 'third'), { third: '3' });
  const read = () => Promise.all(['first', 'second', 'third'].map((name) => db.readFile(name)));
  expect(await read()).toEqual([undefined, '2', '3']);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const failing = db.change('opening', () => unstorable(withPhotos('fourth')), { fourth: '4' });
  await expect(failing).rejects.toThrow();
  expect(await read()).toEqual([undefined, '2', '3']);
  expect(await db.readFile('fourth')).toBeUndefined();
  db.remove('opening');
  await expect.poll(read).toEqual([undefined, undefined, undefined]);
});

test.each<[string, isFound: boolean, Selector]>([
  ['its id', true, { _id: 'opening' }],
  ['another id', false, { _id: 'closing' }],
  ['its id and store', true, { _id: 'opening', store: 'B031' }],
  ['its id and another store', false, { _id: 'opening', store: 'B034' }],
  ['its own day or a later one', true, { createdAt: { $gte: '2026-03-02' } }],
  ['the next day or a later one', false, { createdAt: { $gte: '2026-03-03' } }],
  ['a day before the next one', true, { createdAt: { $lt: '2026-03-03' } }],
  ['a list without logins that it lacks', true, { canNotFinish: { $nin: ['ZZZ', null] } }],
  ['a list without a login that it has', false, { canNotFinish: { $nin: ['DIEGO'] } }],
  ['a member that it lacks', false, { conclusion: { $nin: ['x'] } }],
])('a checklist is found by a query for %s: %s', async (_, isFound, selector) => {
  await db.addOrUpdate(checklist({ canNotFinish: ['JESSICA', 'DIEGO'] }));
  expect((await db.find({ selector })).docs).toHaveLength(isFound ? 1 : 0);
});

test('a write that fails is reported, and stores nothing', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await db.addOrUpdate(unstorable(checklist()))).toBe(false);
  expect(log).toHaveBeenCalledOnce();
  await expect(db.get('opening')).rejects.toThrow('missing');
});

test.each([
  ['QuotaExceededError: Encountered full disk while opening backing store', true],
  ['AbortError: DataError Failed to write blobs (IOError)', true],
  ['UnknownError: Connection to Indexed Database server lost', false],
])('the error "%s" means that the device is out of room: %s', (error, isFull) => {
  expect(isStorageFull(error)).toBe(isFull);
});

test('a removed database can be used again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await db.addOrUpdate(checklist());
  await db.destroy();
  expect(await db.getAll()).toEqual([]);
  await db.addOrUpdate(checklist());
  expect(await db.getAll(true)).toMatchObject([{ id: 'opening', doc: { store: 'B031' } }]);
  db.remove('opening');
  db.remove('unknown');
  await expect.poll(() => db.getAll()).toEqual([]);
});

describe('on an Android that deletes databases while the app runs', () => {
  beforeEach(() => {
    phone.platform = 'android';
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    return () => {
      phone.platform = 'web';
    };
  });

  const deleteDatabase = () =>
    new Promise((resolve) => {
      indexedDB.deleteDatabase('test').onsuccess = resolve;
    });
  const withPhotos = (_id: string, ...images: string[]) =>
    checklist({ _id, sync: false, resolutions: [answer('a', 0, { images })] });

  test('unsent checklists are put back with their photos; sent, removed and old ones are not', async () => {
    // Off Android nothing is held in memory. So these two are like checklists from an earlier start of the app.
    phone.platform = 'web';
    await db.change('refused for days', () => withPhotos('refused for days'));
    atStoreTime('22:31');
    await db.change('earlier start', () => withPhotos('earlier start', '1', '2'), {
      1: 'A',
      2: 'B',
    });
    phone.platform = 'android';
    const { last_updated = '' } = await db.get('earlier start');
    await db.holdUnsent(last_updated);
    await db.change('now', () => withPhotos('now', '3', '4'), { 3: 'C', 4: 'D' });
    await db.change('now', () => withPhotos('now', '4', '5'), { 5: 'E' });
    await db.change('sent', () => withPhotos('sent'));
    await db.addOrUpdate({ _id: 'sent', sync: true });
    await db.change('removed', () => withPhotos('removed'));
    await db.removeVersion(await db.get('removed'));
    const before = await db.get('now');
    await deleteDatabase();
    expect(await db.findUnsent()).toEqual(['earlier start', 'now']);
    expect(await db.getAll()).toHaveLength(2);
    expect(await db.get('now')).toEqual(before);
    const files = await Promise.all(['1', '2', '3', '4', '5'].map((name) => db.readFile(name)));
    expect(files).toEqual(['A', 'B', undefined, 'D', 'E']);
  });

  test('a checklist from before a restart keeps its photos when it is changed', async () => {
    // Off Android nothing is held in memory, as after a restart.
    phone.platform = 'web';
    await db.change('opening', () => withPhotos('opening', '1'), { 1: 'A' });
    phone.platform = 'android';
    await db.change('opening', () => withPhotos('opening', '1', '2'), { 2: 'B' });
    await deleteDatabase();
    expect([await db.readFile('1'), await db.readFile('2')]).toEqual(['A', 'B']);
  });

  test('a device without room for all unsent checklists reports it, and has all of them once there is room', async () => {
    await db.change('first', () => withPhotos('first'));
    await db.change('second', () => withPhotos('second', '1'), { 1: 'A' });
    await deleteDatabase();
    const { put } = IDBObjectStore.prototype;
    const full = vi.spyOn(IDBObjectStore.prototype, 'put');
    full.mockImplementation(function (this: IDBObjectStore, ...asked) {
      if (asked[0]?._id === 'second') throw new DOMException('No room', 'QuotaExceededError');
      return put.apply(this, asked);
    });
    const save = () => db.change('third', () => withPhotos('third'));
    expect(isStorageFull(await save().catch((error) => error))).toBe(true);
    full.mockRestore();
    await save();
    expect(await db.findUnsent()).toEqual(['first', 'second', 'third']);
    expect(await db.readFile('1')).toBe('A');
  });
});
