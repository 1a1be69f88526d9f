import { describe, expect, test } from 'vitest';
import { type ContextKey, contextKeys } from '../../contexts/screen-contexts';
import { createInitialFilters } from '../../state/filters';
import {
  applySelection,
  destinationOf,
  type FilteredScreen,
  initialSelection,
  offersCommercialMode,
  type SelectedFilters,
} from './filter-rules';

const start = createInitialFilters(contextKeys);
const COMMERCIAL = { commercialMode: true };
const chosenIn = (ctx: ContextKey, more: object = {}): SelectedFilters => ({
  ...initialSelection(start, { ctx }),
  ...more,
});

// Most filters change only what the filtered list shows, and the user goes back to it. Some ask for another list of the
// commercial mode, for instance that of the stores (`visionType: 3`), and the user goes there, as from any list of
// sections. Only lists of products and the user's own lists (`customList`) never give way to another list. Lists of
// sectors such as `sectorsByFlag` exist only in the commercial mode. If the user switches that view off there, the way
// leads to the start.
test.each<[ContextKey, object, string]>([
  ['flags', {}, 'back'],
  ['flags', COMMERCIAL, 'commercial'],
  ['sectorsByFlag', {}, 'back'],
  ['sectorsByFlag', { resultContextBySector: true }, 'back'],
  ['sectorsByFlag', { visionType: 3 }, 'commercial'],
  ['sectorsByFlag', { commercialMode: false }, 'start'],
  ['sectionsByFlag', { seeBy: 5 }, 'commercial'],
  ['productsByStore', COMMERCIAL, 'back'],
  ['customList', { visionType: 3 }, 'back'],
  ['sectors', { resultStoresBySector: true }, 'back'],
])('from %s with %j the user goes %s', (ctx, selected, to) => {
  expect(destinationOf({ ctx }, chosenIn(ctx, selected))).toBe(to);
});

describe('applying the filters', () => {
  // The chosen measure is 5. Lists without a choice of their own have measure 2.
  const selected = chosenIn('flags', { seeBy: 5, sectorFilter: [68] });

  test('changes the filtered list, and the one that opens next', () => {
    const applied = applySelection(
      start,
      { ...selected, ...COMMERCIAL },
      { ctx: 'flags' },
      'sectorsByFlag',
    );
    expect(
      [applied.flags, applied.sectorsByFlag, applied.regionals].map(({ seeBy }) => seeBy),
    ).toEqual([5, 5, 2]);
  });

  test('with results by sector changes the list that shows these', () => {
    const bySector = { ...selected, ...COMMERCIAL, resultContextBySector: true };
    const applied = applySelection(start, bySector, { ctx: 'flags' }, 'sectorsByFlag');
    expect([applied.flagsBySector.seeBy, applied.sectorsByFlag.seeBy]).toEqual([5, 2]);
  });

  test('forgets the chosen sectors when the stores of one sector are listed', () => {
    const applied = applySelection(
      start,
      { ...selected, resultStoresBySector: true },
      { ctx: 'sectors' },
    );
    expect(applied.all.sectorFilter).toEqual([]);
    expect(applied.storesBySector.seeBy).toBe(5);
  });

  test('changes the filtered screen, even if stores are listed by sector elsewhere', () => {
    const byStores = { ...start, all: { ...start.all, resultStoresBySector: true } };
    for (const filtered of [
      { ctx: 'flags' },
      { ctx: 'sectors', page: 'dashboard' },
    ] as FilteredScreen[]) {
      const seen = { ...initialSelection(byStores, filtered), seeBy: 7 };
      expect(applySelection(byStores, seen, filtered)[filtered.ctx].seeBy).toBe(7);
    }
  });
});

test.each([
  // Managers never get the switch. All other scopes get it on lists of banners, regions or stores, and on the sectors
  // of the commercial mode.
  { ctx: 'flags', scope: 'manager', isOffered: false },
  { ctx: 'flags', scope: 'regional', isOffered: true },
  { ctx: 'sectorsByStore', scope: 'comercial', isOffered: true },
  { ctx: 'sectors', scope: 'general', isOffered: false },
  { ctx: 'flags', scope: '', isOffered: false },
])(
  'the switch to the commercial mode is offered to "$scope" on $ctx: $isOffered',
  ({ ctx, scope, isOffered }) => {
    expect(offersCommercialMode(ctx, scope)).toBe(isOffered);
  },
);
