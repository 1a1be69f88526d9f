import { beforeEach, describe, expect, test } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { contextKeys } from '../contexts/screen-contexts';
import type { IOnlineSalesEntry } from '../records';
import { parseIds, parsePath } from '../screen/address';
import { storedHistory } from '../storage/history';
import { salesStorage } from '../storage/sales-storage';
import {
  countStepBack,
  countStepForward,
  readStepCount,
  resetStepCount,
} from '../storage/step-counter';
import { addBreadCrumbs, formatBreadCrumbs } from './bread-crumbs';
import { createInitialFilters, restoreFilters } from './filters';
import { isUserAccess, restoreUserAccess, saveUserAccess } from './user-access';

beforeEach(async () => {
  for (const name of ['allCtx', 'ftStoreId', 'contador', '@initConfigOnlineSales']) {
    await preferences.remove(`@onlineSalesStorage/${name}`);
  }
});

test.each([
  ['list/stores/regional/regionalId=3&flagId=1', { context: 'stores', by: 'regional' }],
  ['list/flags', { context: 'flags', id: undefined }],
  ['dashboard/stores/storeId=12&resume', { context: 'stores', by: 'storeId=12&resume' }],
  ['products/customList/3', { by: 'customList', id: '3' }],
  ['detail/B031/un/123/789', { context: '123', id: '789' }],
])('the path %s is read', (path, fields) => {
  expect(parsePath(`/online-sales/${path}`)).toMatchObject(fields);
});

test('ids stand in the last part of a path, in any order', () => {
  expect(
    parseIds('/online-sales/dashboard/stores/storeId=12&regionalId=3&flagId=1&resume'),
  ).toEqual({
    store: '12',
    regional: '3',
    flag: '1',
  });
  // What follows a second "=" doesn't belong to the id.
  expect(parseIds('/online-sales/list/sectors/store/storeId=9=1')).toEqual({ store: '9' });
});

describe('what is kept on the device', () => {
  test('the history has one choice for each context, the latest', async () => {
    void storedHistory.save({ ctx: 'flags', id: 1 });
    void storedHistory.save({ ctx: 'stores', id: 31 });
    void storedHistory.save({ ctx: 'flags', id: 2 });
    const list = await storedHistory.read();
    expect(list).toEqual([
      { ctx: 'stores', id: 31 },
      { ctx: 'flags', id: 2 },
    ]);
  });

  test('steps that are counted at the same time all count, and the counter never falls below 0', async () => {
    expect(await readStepCount()).toEqual([]);
    await Promise.all([
      countStepBack(),
      countStepForward(),
      countStepForward(),
      countStepForward(),
      countStepBack(),
    ]);
    expect(await readStepCount()).toBe(2);
    await resetStepCount();
    expect(await readStepCount()).toBe(0);
  });

  test('null is stored as a value, and undefined removes what was stored', async () => {
    await salesStorage.set('ftStoreId', null);
    expect(await salesStorage.get('ftStoreId')).toBeNull();
    await salesStorage.set('ftStoreId');
    expect(await salesStorage.get('ftStoreId')).toEqual([]);
  });

  const entry: IOnlineSalesEntry = {
    perm: 'manager',
    userAd: 'MARAUJO',
    store: 'B031',
    flags: [],
    regionals: [],
    flagIdDefaultStore: '3',
    stores: [],
  };

  test('the choices of the last visit are there for the same user, and gone for another', async () => {
    await saveUserAccess(entry);
    await storedHistory.save({ ctx: 'flags', id: 1 });
    await salesStorage.set('ftStoreId', { _id: 31 });
    await saveUserAccess({ ...entry, userAd: 'maraujo' });
    expect(await storedHistory.read()).toHaveLength(1);
    expect(await restoreUserAccess('MARAUJO')).toMatchObject({ perm: 'manager' });
    expect(await restoreUserAccess('DNASCIMENTO')).toBeUndefined();

    await saveUserAccess({ ...entry, userAd: 'DNASCIMENTO' });
    expect(await storedHistory.read()).toEqual([]);
    expect(await salesStorage.get('ftStoreId')).toEqual([]);
  });

  test('an entry record must have all its members, but they may be empty', () => {
    const { stores: _, ...incomplete } = entry;
    expect(isUserAccess({ ...entry, perm: '', store: undefined })).toBe(true);
    expect([incomplete, undefined, null, 'text'].some(isUserAccess)).toBe(false);
  });
});

test('stored filters may lack entries, and turn no switch on', () => {
  const start = createInitialFilters(contextKeys);
  const { sections: _, ...stored } = structuredClone(start) as Partial<typeof start>;
  // Switches, such as the commercial mode, hold for one visit only.
  Object.assign(stored.all ?? {}, { commercialMode: true, isMonth: true, salesType: 2 });
  Object.assign(stored.flags ?? {}, { seeBy: 5 });
  const restored = restoreFilters(start, stored, undefined);
  expect(restored.sections).toEqual({ storeBy: 1, seeBy: 2, orderBy: 1 });
  expect(restored.flags.seeBy).toBe(5);
  expect(restored.all).toMatchObject({ commercialMode: false, isMonth: false, salesType: 2 });
});

test('the filters of one user do not count for the next', () => {
  const start = createInitialFilters(contextKeys);
  const stored = { ...start, all: { ...start.all, ufs: ['PB'] }, by: 'MARAUJO' };
  expect(restoreFilters(start, stored, 'maraujo').all.ufs).toEqual(['PB']);
  expect(restoreFilters(start, stored, 'DNASCIMENTO').all.ufs).toEqual([]);
});

describe('a name above the figures', () => {
  const known = addBreadCrumbs({}, 'store', [
    { info: { _id: 31, _name: 'TAMBAU', _storeIdName: 'B031' } },
  ]);

  test('is only shown for its own id', () => {
    const names = addBreadCrumbs(known, 'flag', [{ info: { _id: 3, _name: 'QUENBY' } }]);
    expect(formatBreadCrumbs(names, ['flag', 'store'], { flag: '3', store: '31' })).toBe(
      'Quenby / B031 / ',
    );
    expect(formatBreadCrumbs(names, ['flag', 'store'], { flag: '3', store: '34' })).toBe(
      'Quenby / ',
    );
    // 31 is the id of a store, and no banner has it.
    expect(formatBreadCrumbs(names, ['flag'], { flag: '31' })).toBe('');
  });

  test('is also read from rows that have a sector’s name without its id', () => {
    const rows = [{ info: { _id: 3, _name: 'QUENBY', _sectorName: 'BEBIDAS' } }];
    const names = addBreadCrumbs(known, 'flag', rows, { sectorId: 72 });
    expect(formatBreadCrumbs(names, ['sector'], { sector: '72' })).toBe('Bebidas / ');
    expect(addBreadCrumbs(names, 'flag', rows, { sectorId: 72 })).toBe(names);
  });
});
