import { describe, expect, test } from 'vitest';
import { type ContextKey, contextKeys } from '../../contexts/screen-contexts';
import { startFilters } from '../../state/filters';
import { applyChosen, chosenFrom, destinationOf, offersCommercial } from './filter-rules';

const start = startFilters(contextKeys);
const modes = (more: object = {}) => ({ ...start.all, ...more });
const COMMERCIAL = { commercialMode: true };

test.each<[ContextKey, object, object, string]>([
  ['flags', {}, {}, 'back'],
  ['flags', COMMERCIAL, COMMERCIAL, 'commercial'],
  ['sectorsByFlag', COMMERCIAL, COMMERCIAL, 'back'],
  ['sectorsByFlag', { ...COMMERCIAL, visionType: 3 }, COMMERCIAL, 'commercial'],
  ['sectorsByFlag', {}, {}, 'start'],
  ['productsByStore', COMMERCIAL, COMMERCIAL, 'back'],
  ['customList', COMMERCIAL, COMMERCIAL, 'back'],
  ['sectors', { resultStoresBySector: true }, {}, 'back'],
])('from %s with %j after %j the user goes %s', (ctx, chosen, shared, to) => {
  expect(destinationOf(ctx, modes(chosen), modes(shared))).toBe(to);
});

describe('applying', () => {
  const chosen = { ...chosenFrom(start, 'flags'), seeBy: 5, sectorFilter: [68] };

  test('changes the list that it came from, and the one that opens next', () => {
    const now = applyChosen(start, { ...chosen, ...COMMERCIAL }, 'flags', 'sectorsByFlag');
    expect([now.flags.seeBy, now.sectorsByFlag.seeBy, now.regionals.seeBy]).toEqual([5, 5, 2]);
  });

  test('goes to the figures that results by sector are read from', () => {
    const bySector = { ...chosen, ...COMMERCIAL, resultContextBySector: true };
    const now = applyChosen(start, bySector, 'flags', 'sectorsByFlag');
    expect([now.flagsBySector.seeBy, now.sectorsByFlag.seeBy]).toEqual([5, 2]);
  });

  test('drops the chosen sectors once the stores of one are listed', () => {
    const now = applyChosen(start, { ...chosen, resultStoresBySector: true }, 'sectors');
    expect(now.all.sectorFilter).toEqual([]);
    expect(now.storesBySector.seeBy).toBe(5);
  });
});

test('the commercial view is not for store managers, nor for single stores', () => {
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
