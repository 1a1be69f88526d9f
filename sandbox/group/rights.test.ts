/*
 * Checks in which stores a right holds, one row of the table for each combination of right, user
 * and chosen store. The rows share a few made-up stores and users and change only what matters to
 * them, and one test body runs them all through getRightsInStore. No world or service is needed,
 * as the function works on plain values.
 */
import { expect, test } from 'vitest';
import { type Functionality, getFunctionalityText } from './functionalities';
import { getRightsInStore, type ScopedStore, type UserScopes } from './rights';
import { FORMATS } from './stores';

// Pharmacies look after each other's stock, distribution centres don't.
const CENTRE = FORMATS.distributionCentre.id;
/**
 * One of the formats in SHARED_FORMATS, so the default store's format alone can open another store
 * of the same kind.
 */
const PHARMACY = FORMATS.pharmacy.id;

/**
 * The defaults make stores that differ by id alone. Format 1 must stay outside SHARED_FORMATS:
 * otherwise STOCK_ADJUST_CREATE would hold in `elsewhere` through the shared format, and its
 * managed region case would fail.
 */
const place = (id: string, format_id = 1, region_id = 12, flag_id = 3): ScopedStore => ({
  id,
  format_id,
  region_id,
  flag_id,
});

/**
 * Lies in region 12 and banner 3, the ids that the cases below name.
 */
const home = place('B031');
/**
 * Has no default store either, which by itself rules out the combined scopes.
 */
const nobody = { managerStores: [], managerRegions: [], directorFlags: [] };
const worker: UserScopes = { ...nobody, defaultStore: home };
/**
 * Same banner, region and format as home, so a refusal here shows that the id decides.
 */
const neighbour = place('B034');
/**
 * Another region but still banner 3, which is why CHECKLIST_GENERIC holds there.
 */
const elsewhere = place('B060', 1, 13);

interface Case {
  right: Functionality;
  /** Where somebody wants to use the right, for the title of the case. */
  where: string;
  who: UserScopes;
  /**
   * Left out when no store is chosen. Scoped rights then find nothing to match, while a right
   * without a scope still holds.
   */
  store?: ScopedStore;
  holds: boolean;
}

// The scope of the right (in `functionalities.ts`) decides in which stores somebody has it.
test.each<Case>([
  { right: 'TASK_MANAGEMENT', where: 'without a store', who: nobody, holds: true },
  { right: 'TASK_MUH_APPROVAL', where: 'at home', who: worker, store: home, holds: true },
  { right: 'TASK_MUH_APPROVAL', where: 'next door', who: worker, store: neighbour, holds: false },
  {
    right: 'TASK_MUH_APPROVAL',
    where: 'without a store of their own',
    who: nobody,
    store: home,
    holds: false,
  },
  {
    right: 'SUMMARY_FLAG_TASK',
    where: 'in a directed banner',
    who: { ...nobody, directorFlags: [{ id: 3 }] },
    store: home,
    holds: true,
  },
  {
    right: 'SUMMARY_FLAG_TASK',
    where: 'nowhere',
    who: { ...nobody, directorFlags: [{ id: 3 }] },
    holds: false,
  },
  {
    right: 'SUMMARY_REGION_TASK',
    where: 'in another region',
    who: { ...worker, managerRegions: [{ id: 12 }] },
    store: elsewhere,
    holds: false,
  },
  {
    right: 'STOCK_ADJUST_CREATE',
    where: 'in a managed store',
    who: { ...worker, managerStores: ['B060'] },
    store: elsewhere,
    holds: true,
  },
  {
    right: 'STOCK_ADJUST_CREATE',
    where: 'in a managed region',
    who: { ...worker, managerRegions: [{ id: 13 }] },
    store: elsewhere,
    holds: false,
  },
  {
    right: 'STOCK_ADJUST_MANAGEMENT',
    where: 'in a managed region',
    who: { ...worker, managerRegions: [{ id: 13 }] },
    store: elsewhere,
    holds: true,
  },
  {
    right: 'STOCK_ADJUST_CREATE',
    where: 'in another pharmacy',
    who: { ...nobody, defaultStore: place('O1', PHARMACY) },
    store: place('O2', PHARMACY),
    holds: true,
  },
  {
    right: 'STOCK_ADJUST_CREATE',
    where: 'in another centre',
    who: { ...nobody, defaultStore: place('C1', CENTRE) },
    store: place('C2', CENTRE),
    holds: false,
  },
  {
    right: 'CHECKLIST_GENERIC',
    where: 'in the same banner',
    who: worker,
    store: elsewhere,
    holds: true,
  },
  {
    right: 'TASK_AEA_STORE_MANAGER',
    where: 'at home, unmanaged',
    who: worker,
    store: home,
    holds: false,
  },
])('$right $where: $holds', ({ right, who, store, holds }) => {
  // The function takes rights as the token has them, by text and not by name.
  const functionality = getFunctionalityText(right);
  // Comparing the whole list also proves that one role gives exactly one entry, refused or not.
  expect(getRightsInStore(store, who, [functionality])).toEqual([
    { functionality, canAccess: holds },
  ]);
});
