import { persistedStore } from '@mobile/platform';
import { expect, test, vi } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import QidClient from './qid-client';
import { type IPreCollections, unsentByStore } from './unsent-by-store';
import ValidityBrigadeClient from './validity-brigade-client';

interface Draft {
  id: number;
  text?: string;
}

const KEY = '@test';
const stored = async () => JSON.parse((await preferences.get(KEY)) ?? '{}').PRECOLLECTIONS;

/** The drafts of "B1", while another store has one of its own. */
async function draftsOf(precollections: Draft[]) {
  const lists = [
    { store: 'B1', precollections },
    { store: 'B2', precollections: [{ id: 1 }] },
  ];
  await preferences.set(KEY, JSON.stringify({ PRECOLLECTIONS: lists }));
  return unsentByStore(persistedStore<IPreCollections<Draft>>(KEY, { owner: 'store' }))('B1');
}

test('changes made before the load and at the same time all reach the device', async () => {
  const drafts = await draftsOf([{ id: 1 }, { id: 2 }]);
  await Promise.all([
    drafts.put({ id: 3 }),
    drafts.remove({ id: 1 }),
    drafts.put({ id: 2, text: 'new' }),
    drafts.put({ id: 4 }),
  ]);
  const left = [{ id: 2, text: 'new' }, { id: 3 }, { id: 4 }];
  expect(await drafts.load()).toEqual(left);
  expect(await stored()).toEqual([
    { store: 'B1', precollections: left },
    { store: 'B2', precollections: [{ id: 1 }] },
  ]);
});

test('a new draft never gets an id that another one has', async () => {
  const drafts = await draftsOf([{ id: 1 }, { id: 999_999 }]);
  // The first two draws give 1 and 999999, which are taken.
  const draws = [0, 0.9999999, 0.5];
  const random = vi.spyOn(Math, 'random').mockImplementation(() => draws.shift() ?? 0);
  expect(await drafts.newId()).toBe(500_000);
  random.mockRestore();
});

test('goods movements are stored in the shape that their screens read', async () => {
  const movement = { id: 5, PRODUTOS: [] } as never;
  await QidClient.unsentOf('B1').put(movement);
  const text = await preferences.get(QidClient.key);
  expect(JSON.parse(text ?? '')).toEqual({
    PRECOLLECTIONS: [{ store: 'B1', precollections: [movement] }],
  });
});

test('collected expiry dates that arrive together are all kept', async () => {
  const add = (SKU: string) =>
    ValidityBrigadeClient.changeCollecteds((entries) => [{ SKU } as never, ...entries]);
  await Promise.all([add('1'), add('2')]);
  expect(ValidityBrigadeClient.get('COLLECTEDS')).toEqual([{ SKU: '2' }, { SKU: '1' }]);
  // Among the preferences, a store's thousands of dates would be written again with each letter that somebody types.
  expect(await preferences.get('@validityBrigade')).toBeNull();
});
