import { expect, test, vi } from 'vitest';
import { preferences } from './preferences';

/** The app as it starts, with what the last start has left on the device. */
async function start() {
  vi.resetModules();
  const [whose, { jsonKey }, { persistedStore }, { preferences: device }] = await Promise.all([
    import('./data-owner'),
    import('./json-key'),
    import('./persisted-store'),
    import('./preferences'),
  ]);
  return { ...whose, jsonKey, persistedStore, device };
}

test("a person's things go with them, also those that no module has opened since the start", async () => {
  const before = await start();
  await before.jsonKey('@choice', '', { owner: 'person' }).write('Ana');
  await before.persistedStore<'LIST'>('@list', { owner: 'person' }).set('LIST', ['Ana']);
  await before.jsonKey('@order', '', { owner: 'store' }).write('24 FD');

  const { jsonKey, persistedStore, clearUserData } = await start();
  const documents = jsonKey('@documents', 'none', { owner: 'person', isCachedInMemory: true });
  await documents.write('NF 1');
  const list = persistedStore<'LIST'>('@list', { owner: 'person' });
  await list.ready;
  await clearUserData();
  expect(await documents.read()).toBe('none');
  expect(list.get('LIST')).toBeNull();
  const left = ['@choice', '@list', '@documents', '@order'].map((key) => preferences.get(key));
  expect(await Promise.all(left)).toEqual([null, null, null, '"24 FD"']);
});

test('what an earlier version has kept goes, too, though no list names it', async () => {
  await preferences.set('@exCurrency', '{"ITEMS":[{"cpf":"529"}]}');
  await (await start()).clearUserData();
  expect(await preferences.get('@exCurrency')).toBeNull();
});

test('what the next person writes while the last one is forgotten stays, and goes when that person leaves', async () => {
  const { jsonKey, clearUserData } = await start();
  const choice = jsonKey('@choice', '', { owner: 'person' });
  await choice.write('Ana');
  const going = clearUserData();
  await choice.write('Bia');
  await going;
  expect(await choice.read()).toBe('Bia');
  await (await start()).clearUserData();
  expect(await preferences.get('@choice')).toBeNull();
});

test('a full device forgets the person all the same, also what a module reads meanwhile', async () => {
  const before = await start();
  await before.persistedStore<'LIST'>('@list', { owner: 'person' }).set('LIST', ['Ana']);
  await before.persistedStore<'LIST'>('@late', { owner: 'person' }).set('LIST', ['Ana']);

  const { persistedStore, clearUserData, device } = await start();
  vi.spyOn(device, 'set').mockRejectedValue(new Error('Quota'));
  const list = persistedStore<'LIST'>('@list', { owner: 'person' });
  const going = clearUserData();
  const late = persistedStore<'LIST'>('@late', { owner: 'person' });
  await going;
  expect([list.get('LIST'), late.get('LIST')]).toEqual([null, null]);
  const left = ['@list', '@late'].map((key) => preferences.get(key));
  expect(await Promise.all(left)).toEqual([null, null]);
});

test('if one thing can’t be removed, all others still go, and the error is raised', async () => {
  const { jsonKey, onUserDataCleared, clearUserData } = await start();
  const forget = vi.fn().mockRejectedValueOnce(new Error('disk'));
  onUserDataCleared(forget);
  await jsonKey('@choice', '', { owner: 'person' }).write('Ana');
  await expect(clearUserData()).rejects.toThrow('disk');
  expect(await preferences.get('@choice')).toBeNull();
  await clearUserData();
  expect(forget).toHaveBeenCalledTimes(2);
});
