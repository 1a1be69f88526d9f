import { expect, test, vi } from 'vitest';
import { preferences } from './preferences';

/** The app as it starts, with what the last start has left on the device. */
async function start() {
  vi.resetModules();
  const [whose, { jsonKey }, { persistedStore }] = await Promise.all([
    import('./whose'),
    import('./json-key'),
    import('./persisted-store'),
  ]);
  return { ...whose, jsonKey, persistedStore };
}

test("a person's things go with them, also those that no module has opened since the start", async () => {
  const before = await start();
  await before.jsonKey('@choice', '', { of: 'person' }).write('Ana');
  await before.persistedStore<'LIST'>('@list', { of: 'person' }).set('LIST', ['Ana']);
  await before.jsonKey('@order', '', { of: 'store' }).write('24 FD');

  const { jsonKey, persistedStore, forgetPerson } = await start();
  const documents = jsonKey('@documents', 'none', { of: 'person', inMemory: true });
  await documents.write('NF 1');
  const list = persistedStore<'LIST'>('@list', { of: 'person' });
  await list.ready;
  await forgetPerson();
  expect(await documents.read()).toBe('none');
  expect(list.get('LIST')).toBeNull();
  const left = ['@choice', '@list', '@documents', '@order'].map((key) => preferences.get(key));
  expect(await Promise.all(left)).toEqual([null, '{}', null, '"24 FD"']);
});

test('one thing that fails to go keeps no other on the device, and is not passed over', async () => {
  const { jsonKey, onPersonGone, forgetPerson } = await start();
  const forget = vi.fn().mockRejectedValueOnce(new Error('disk'));
  onPersonGone(forget);
  await jsonKey('@choice', '', { of: 'person' }).write('Ana');
  await expect(forgetPerson()).rejects.toThrow('disk');
  expect(await preferences.get('@choice')).toBeNull();
  await forgetPerson();
  expect(forget).toHaveBeenCalledTimes(2);
});
