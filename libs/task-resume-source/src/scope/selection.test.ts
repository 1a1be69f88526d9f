import type { ISecurityStore } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { getDistinctData, updateSummaryCapabilities } from './organisation';
import { isComplete, searchUnits, select, selectAll, selectableUnits } from './selection';

const store = (id: string, flag_id: number, region_id: number, Nome = id) =>
  ({
    id,
    Nome,
    flag_id,
    flag_name: `Bandeira ${flag_id}`,
    region_id,
    region_name: `Regional ${region_id}`,
  }) as ISecurityStore;

const idsOf = (units: { id: string }[]) => units.map(({ id }) => id).join(' ');

test('each banner, region and store is listed once, with its pending tasks', () => {
  const units = getDistinctData([store('A', 1, 12), store('B', 2, 12), store('C', 1, 13)]);
  const row = { store: 'A', flag_id: 1, region_id: 12, types: {}, counter: 5 };
  const counted = updateSummaryCapabilities(units, [
    row,
    // Counts may come as texts.
    { ...row, store: 'C', counter: '2' as unknown as number },
  ]);
  expect(idsOf(counted.regions)).toBe('12 13');
  expect(counted.flags.map(({ counter }) => counter)).toEqual([7, 0]);
  expect(counted.stores.map(({ counter }) => counter)).toEqual([5, 0, 0]);
});

test('two banners can share a region, and each leads to its own stores there', () => {
  const units = updateSummaryCapabilities(
    getDistinctData([store('A', 1, 12), store('B', 2, 12), store('C', 1, 13)]),
    [
      { store: 'A', flag_id: 1, region_id: 12, types: {}, counter: 5 },
      { store: 'B', flag_id: 2, region_id: 12, types: {}, counter: 3 },
    ],
  );
  const regions = (flags: string[]) =>
    selectableUnits(units, { ...selectAll(units), flags }, 'regions').map(
      ({ id, detail, counter }) => `${id} ${detail} ${counter}`,
    );
  expect(regions(['1', '2'])).toEqual(['12 Bandeira 1, Bandeira 2 8', '13 Bandeira 1 0']);
  expect(regions(['2'])).toEqual(['12 Bandeira 2 3']);

  const chosen = select(units, selectAll(units), 'flags', ['2']);
  expect(chosen).toEqual({ flags: ['2'], regions: [], stores: [] });
  expect(isComplete(chosen)).toBe(false);
  const region = select(units, chosen, 'regions', ['12']);
  expect(idsOf(selectableUnits(units, region, 'stores'))).toBe('B');
});

test('a level with a single unit stays chosen', () => {
  const units = getDistinctData([store('A', 1, 12), store('B', 2, 12)]);
  const chosen = select(units, selectAll(units), 'flags', ['2']);
  expect(chosen).toEqual({ flags: ['2'], regions: ['12'], stores: [] });
  expect(idsOf(selectableUnits(units, chosen, 'stores'))).toBe('B');
});

test('a store is found by its code, name, banner or region, in capitals or not', () => {
  const { stores } = getDistinctData([
    store('B031', 1, 12, 'Tambaú'),
    store('B034', 2, 13, 'Manaíra'),
  ]);
  const find = (term: string) => searchUnits('stores', stores, term);
  for (const term of ['031', 'TAMB ', 'bandeira 1', 'regional 12'])
    expect(idsOf(find(term))).toBe('B031');
  // Without its accent, the name isn't found.
  expect(find('tambau')).toEqual([]);
});
