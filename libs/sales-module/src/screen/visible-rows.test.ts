import { expect, test } from 'vitest';
import type { ISalesRecord } from '../records';
import { type CommonFilters, createInitialFilters } from '../state/filters';
import type { SalesScreen } from './sales-screen';
import { visibleRows } from './visible-rows';

const row = (_id: number, _sectorId?: number) => ({ info: { _id, _sectorId } }) as ISalesRecord;

test.each<[string, { screen: Partial<SalesScreen>; all: Partial<CommonFilters>; ids: number[] }]>([
  [
    "of all stores that sell a sector, the user's own are shown",
    { screen: { permittedDataKey: 'stores', dataKey: 'storesBySector' }, all: {}, ids: [31, 34] },
  ],
  [
    'of the sectors, the chosen ones are shown',
    { screen: { dataKey: 'sectors' }, all: { sectorFilter: [68] }, ids: [34] },
  ],
  [
    'in any other list, all rows are shown',
    { screen: { dataKey: 'stores' }, all: { sectorFilter: [68] }, ids: [31, 34, 60] },
  ],
])('%s', (_, { screen, all, ids }) => {
  const rows = [row(31, 72), row(34, 68), row(60)];
  const shown = visibleRows(
    rows,
    {
      dataKey: 'stores',
      ...screen,
      applicableFilters: { ...createInitialFilters([]).all, ...all },
    },
    { stores: { sales: [row(31), row(34)] } },
  );
  expect(shown.map(({ info }) => info._id)).toEqual(ids);
});
