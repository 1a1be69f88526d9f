import { expect, test } from 'vitest';
import { type Functionality, textOf } from './functionalities';
import { type Place, rightsIn, type Scopes } from './rights';

const place = (id: string, format_id = 1, region_id = 12, flag_id = 3): Place => ({
  id,
  format_id,
  region_id,
  flag_id,
});

const home = place('B031');
const nobody = { managerStores: [], managerRegions: [], directorFlags: [] };
const worker: Scopes = { ...nobody, defaultStore: home };
const neighbour = place('B034');
const elsewhere = place('B060', 1, 13);

test.each<[Functionality, string, Scopes, Place | undefined, boolean]>([
  ['TASK_MANAGEMENT', 'without a store', nobody, undefined, true],
  ['TASK_MUH_APPROVAL', 'at home', worker, home, true],
  ['TASK_MUH_APPROVAL', 'next door', worker, neighbour, false],
  ['TASK_MUH_APPROVAL', 'without a store of their own', nobody, home, false],
  [
    'SUMMARY_FLAG_TASK',
    'in a directed banner',
    { ...nobody, directorFlags: [{ id: 3 }] },
    home,
    true,
  ],
  ['SUMMARY_FLAG_TASK', 'nowhere', { ...nobody, directorFlags: [{ id: 3 }] }, undefined, false],
  [
    'SUMMARY_REGION_TASK',
    'in another region',
    { ...worker, managerRegions: [{ id: 12 }] },
    elsewhere,
    false,
  ],
  [
    'STOCK_ADJUST_CREATE',
    'in a managed store',
    { ...worker, managerStores: ['B060'] },
    elsewhere,
    true,
  ],
  [
    'STOCK_ADJUST_CREATE',
    'in a managed region',
    { ...worker, managerRegions: [{ id: 13 }] },
    elsewhere,
    false,
  ],
  [
    'STOCK_ADJUST_MANAGEMENT',
    'in a managed region',
    { ...worker, managerRegions: [{ id: 13 }] },
    elsewhere,
    true,
  ],
  [
    'STOCK_ADJUST_CREATE',
    'in another pharmacy',
    { ...nobody, defaultStore: place('O1', 9) },
    place('O2', 9),
    true,
  ],
  [
    'STOCK_ADJUST_CREATE',
    'in another centre',
    { ...nobody, defaultStore: place('C1', 4) },
    place('C2', 4),
    false,
  ],
  ['CHECKLIST_GENERIC', 'in the same banner', worker, elsewhere, true],
  ['TASK_AEA_STORE_MANAGER', 'at home, unmanaged', worker, home, false],
])('%s %s', (name, _, who, where, canAccess) => {
  const functionality = textOf(name);
  expect(rightsIn(where, who, [functionality])).toEqual([{ functionality, canAccess }]);
});
