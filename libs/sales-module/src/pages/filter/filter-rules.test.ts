import { describe, expect, test } from 'vitest';
import { type ContextKey, contextKeys } from '../../contexts/screen-contexts';
import { startFilters } from '../../state/filters';
import {
  applyChosen,
  type ChosenFilters,
  chosenFrom,
  destinationOf,
  type Filtered,
  offersCommercial,
} from './filter-rules';

const start = startFilters(contextKeys);
const COMMERCIAL = { commercialMode: true };
const chosenIn = (ctx: ContextKey, more: object = {}): ChosenFilters => ({
  ...chosenFrom(start, { ctx }),
  ...more,
});

test.each<[ContextKey, object, string]>([
  ['flags', {}, 'back'],
  ['flags', COMMERCIAL, 'commercial'],
  ['sectorsByFlag', {}, 'back'],
  ['sectorsByFlag', { resultContextBySector: true }, 'back'],
  ['sectorsByFlag', { visionType: 3 }, 'commercial'],
  ['sectorsByFlag', { commercialMode: false }, 'start'],
  ['sectionsByFlag', { seeBy: 5 }, 'back'],
  ['sectionsByFlag', { resultContextBySector: true }, 'commercial'],
  ['productsByStore', COMMERCIAL, 'back'],
  ['customList', { visionType: 3 }, 'back'],
  ['sectors', { resultStoresBySector: true }, 'back'],
])('from %s with %j the user goes %s', (ctx, chosen, to) => {
  expect(destinationOf({ ctx }, chosenIn(ctx, chosen), start.all)).toBe(to);
});

describe('applying the filters', () => {
  const chosen = chosenIn('flags', { seeBy: 5, sectorFilter: [68] });

  test('changes the filtered list, and the one that opens next', () => {
    const now = applyChosen(start, { ...chosen, ...COMMERCIAL }, { ctx: 'flags' }, 'sectorsByFlag');
    expect([now.flags.seeBy, now.sectorsByFlag.seeBy, now.regionals.seeBy]).toEqual([5, 5, 2]);
  });

  test('with results by sector changes the list that shows these', () => {
    const bySector = { ...chosen, ...COMMERCIAL, resultContextBySector: true };
    const now = applyChosen(start, bySector, { ctx: 'flags' }, 'sectorsByFlag');
    expect([now.flagsBySector.seeBy, now.sectorsByFlag.seeBy]).toEqual([5, 2]);
  });

  test('forgets the chosen sectors when the stores of one sector are listed', () => {
    const now = applyChosen(start, { ...chosen, resultStoresBySector: true }, { ctx: 'sectors' });
    expect(now.all.sectorFilter).toEqual([]);
    expect(now.storesBySector.seeBy).toBe(5);
  });

  test('changes the filtered screen, even if stores are listed by sector elsewhere', () => {
    const byStores = { ...start, all: { ...start.all, resultStoresBySector: true } };
    for (const filtered of [
      { ctx: 'flags' },
      { ctx: 'sectors', page: 'dashboard' },
    ] as Filtered[]) {
      const seen = { ...chosenFrom(byStores, filtered), seeBy: 7 };
      expect(applyChosen(byStores, seen, filtered)[filtered.ctx].seeBy).toBe(7);
    }
  });
});

test('the switch to the commercial view is missing for store managers and inside of a store', () => {
  const asked: [string, string][] = [
    ['flags', 'manager'],
    ['flags', 'regional'],
    ['sectorsByStore', 'comercial'],
    ['sectors', 'general'],
    ['flags', ''],
  ];
  expect(asked.map(([ctx, perm]) => offersCommercial(ctx, perm))).toEqual([
    false,
    true,
    true,
    false,
    false,
  ]);
});
