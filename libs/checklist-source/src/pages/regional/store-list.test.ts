import { expect, test } from 'vitest';
import type { StoreStatistics } from '../../contexts/create-checklists';
import { DEFAULT_FILTER } from '../../review/filter-revision';
import { createStoreList, getCounter } from './store-list';

const entry = (store: string, more: Partial<StoreStatistics> = {}): StoreStatistics => ({
  _id: store,
  store,
  type: 'OPEN',
  state: 'STARTING',
  createdAt: '',
  ...more,
});

const ALL = [
  entry('B9', { statistics: { Sim: 0, Não: '2' }, stateParsed: 'revision' }),
  entry('O10', { stateParsed: 'started' }),
  entry('B10', { statistics: { Sim: '3' }, stateParsed: 'progress' }),
  entry('B1', { type: 'CLOSE' }),
  entry('B2', { type: 'CUSTOM' }),
  entry('A7', { statistics: { Sim: 12, Não: 1 }, stateParsed: 'revision' }),
];

test.each([
  ['ordered by code', {}, 'A7 B10 B9 O10'],
  ['ordered by code, backwards', { orderBy: 'storeZa' }, 'O10 B9 B10 A7'],
  ['stores with a "Não" first', { orderBy: 'notConform' }, 'B9 A7 O10 B10'],
  ['stores with a "Sim" first', { orderBy: 'conform' }, 'B10 A7 B9 O10'],
  ['filtered by state', { seeBy: 'revision' }, 'A7 B9'],
  ['searched by a part of the code', { search: 'b1 ' }, 'B10'],
  ['with the closings in place of the openings', { type: 'CLOSE' }, 'B1'],
] as const)('the list of stores, %s', (_, shown, stores) => {
  const list = createStoreList(ALL, { ...DEFAULT_FILTER, type: 'OPEN', search: '', ...shown });
  expect(list.map(({ store }) => store).join(' ')).toBe(stores);
});

test.each([
  [undefined, '00'],
  ['', '00'],
  [0, '00'],
  [7, '07'],
  ['7', '07'],
  [123, '123'],
])('an answer that was given %o times is shown as %s', (count, text) => {
  expect(getCounter(entry('A', { statistics: { Sim: count } }), 'Sim')).toBe(text);
});
