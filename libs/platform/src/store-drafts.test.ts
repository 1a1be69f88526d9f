import { expect, test, vi } from 'vitest';
import { jsonKey } from './json-key';
import { persistedStore } from './persisted-store';
import { preferences } from './preferences';
import { draftsOfStore, entryPerStore, persistedMember, sharedList } from './store-drafts';

interface Draft {
  id: number;
  store: string;
  text?: string;
}

const isSameDraft = (a: Draft, b: Draft) => a.id === b.id;
const [a1, a2, b1] = [
  { id: 1, store: 'A' },
  { id: 2, store: 'A' },
  { id: 1, store: 'B' },
];

test("one list for all stores: a change touches only its own store's drafts", async () => {
  const stored = jsonKey<Draft[]>('drafts', [], { owner: 'store' });
  const layout = sharedList((draft: Draft) => draft.store);
  const ofA = draftsOfStore({ stored, layout, storeId: 'A', isSameDraft });
  const ofB = draftsOfStore({ stored, layout, storeId: 'B', isSameDraft });
  await Promise.all([ofA.put(a1), ofB.put(b1), ofA.put(a2)]);
  expect(await ofA.put({ ...a1, text: 'new' })).toEqual([{ ...a1, text: 'new' }, a2]);
  expect(await ofA.remove(a1)).toEqual([a2]);
  expect(await ofB.load()).toEqual([b1]);
});

test('one entry for each store: drafts that are no longer kept go when the list is opened, not before', async () => {
  await preferences.set('@x', JSON.stringify({ LIST: [{ store: 'B', drafts: [b1] }] }));
  const stored = persistedMember(persistedStore<'LIST'>('@x', { owner: 'store' }), 'LIST', []);
  const layout = entryPerStore<'drafts', Draft>('drafts');
  const isKept = ({ id }: Draft) => id !== 2;
  const ofA = draftsOfStore({ stored, layout, storeId: 'A', isSameDraft, isKept });
  // `isKept` refuses this draft, but somebody may be working on it. `load` removes it, from the device, too.
  expect(await ofA.put(a2)).toEqual([a2]);
  expect(await ofA.put(a1)).toEqual([a2, a1]);
  expect(await ofA.load()).toEqual([a1]);
  expect(JSON.parse((await preferences.get('@x')) ?? '')).toEqual({
    LIST: [
      { store: 'B', drafts: [b1] },
      { store: 'A', drafts: [a1] },
    ],
  });
});

test('a new draft never gets the id of another one', async () => {
  // The first random number gives the id 1, which is taken.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.5);
  const layout = sharedList((draft: Draft) => draft.store);
  const drafts = draftsOfStore({
    stored: jsonKey<Draft[]>('d', [], { owner: 'store' }),
    layout,
    storeId: 'A',
    isSameDraft,
  });
  await drafts.put(a1);
  expect(await drafts.newId()).toBe(500_000);
});
