import { expect, test } from 'vitest';
import { getQueriedStores } from './queried-stores';
import { aggregateTasks, findTasks, parseTaskDates } from './queries';

const task = (hash: string, created_at: string, more: object = {}) =>
  parseTaskDates({ hash, created_at, store: 'B031', type: 'rg', state: 'PENDING', ...more });

const hashes = (query: object, tasks = records) =>
  findTasks(tasks, { query, sort: { created_at: 1 } }).result.map(({ hash }) => hash);

const records = [
  task('a', '2026-03-01T02:59:00.000Z', { state: 'COMPLETED' }),
  task('b', '2026-03-01T10:00:00.000Z', { price_types: [1, 3] }),
  task('c', '2026-03-02T10:00:00.000Z', {
    type: 'ae',
    history: [
      { userad_action: 'ANA', type_action: 'STARTED' },
      { userad_action: 'RUI', type_action: 'COUNTED' },
    ],
  }),
  task('d', '2026-03-03T10:00:00.000Z', { type: 'sap', store: 'B034' }),
];

// The last column has the letters (`hash`) of the tasks that are found.
test.each([
  ['a time given as text', { created_at: { $gte: '2026-03-01T03:00:00.000Z' } }, 'bcd'],
  ['a kind in one list and not in the other', { type: { $nin: ['sap'], $in: ['ae', 'sap'] } }, 'c'],
  ['a member of a list', { price_types: { $in: [3, 2] } }, 'b'],
  [
    'a choice beside other members',
    { $or: [{ type: 'ae' }, { store: { $eq: 'B034' } }], state: 'PENDING' },
    'cd',
  ],
  [
    'a person and a step of different history entries',
    { 'history.userad_action': 'ANA', 'history.type_action': 'COUNTED' },
    'c',
  ],
  ['a missing member', { history: { $exists: false }, store: 'B031' }, 'ab'],
])('finds by %s', (_, query, found) => {
  expect(hashes(query).join('')).toBe(found);
});

test('counts all matches, whatever part of them is asked for', () => {
  const query = { store: 'B031' };
  const answer = findTasks(records, { query, skip: 1, limit: 1, projection: { hash: 1 } });
  expect(answer).toEqual({ result: [{ hash: 'b' }], maxLength: 3 });
});

test('counts a day of a store by category and state', () => {
  const start = '2026-03-01T03:00:00.000Z';
  const day = [
    task('e', start, { category: 'task', state: 'COMPLETED', flag_name: 'Quenby' }),
    task('f', '2026-03-02T02:59:59.999Z', { category: 'task', flag_name: 'Quenby' }),
    task('g', '2026-03-02T03:00:00.000Z', { category: 'task' }),
    task('h', start, { category: 'tool' }),
  ];
  const rows = aggregateTasks(day, [
    {
      $match: {
        type: { $nin: [] },
        created_at: { $gte: start, $lt: '2026-03-02T03:00:00.000Z' },
        store: 'B031',
        category: { $in: ['task', 'audit'] },
      },
    },
    { $sort: { created_at: 1 } },
    {
      $group: {
        _id: { store: '$store', state: '$state', category: '$category' },
        count: { $sum: 1 },
        flag_name: { $first: '$flag_name' },
      },
    },
    {
      $group: {
        _id: { store: '$_id.store', category: '$_id.category' },
        statuses: { $push: { k: '$_id.state', v: '$count' } },
        flag_name: { $first: '$flag_name' },
      },
    },
    {
      $group: {
        _id: { store: '$_id.store', category: '$_id.category' },
        metrics: { $first: { $arrayToObject: '$statuses' } },
        flag_name: { $first: '$flag_name' },
      },
    },
    { $project: { _id: 0, store: '$_id', metrics: '$metrics', flag_name: '$flag_name' } },
    { $sort: { store: 1 } },
  ]);
  expect(rows).toEqual([
    {
      store: { store: 'B031', category: 'task' },
      metrics: { COMPLETED: 1, PENDING: 1 },
      flag_name: 'Quenby',
    },
  ]);
});

test('gives the highest value of each month, comparing texts letter by letter', () => {
  const minimum = (hash: string, day: string, minimum_stock_approved: string) =>
    task(hash, `${day}T10:00:00.000Z`, { minimum_stock_approved });
  const rows = aggregateTasks(
    [
      minimum('a', '2026-01-05', '9'),
      minimum('b', '2026-01-20', '12'),
      minimum('c', '2026-02-01', '6'),
    ],
    [
      { $match: { created_at: { $gte: '2026-01-01T00:00:00.000Z' } } },
      { $addFields: { month: { $month: '$created_at' } } },
      { $group: { _id: '$month', highest: { $max: '$minimum_stock_approved' } } },
      { $project: { _id: 0, month: '$_id', highest: 1 } },
      { $sort: { month: 1 } },
    ],
  );
  expect(rows).toEqual([
    { month: 1, highest: '9' },
    { month: 2, highest: '6' },
  ]);
});

test('writes a time as the clock in the store shows it', () => {
  const updated_at = new Date('2026-03-01T01:30:00.000Z');
  const date = { $dateSubtract: { startDate: '$updated_at', unit: 'hour', amount: 3 } };
  const format = '%d/%m/%Y às %H:%M';
  const last_update = { $dateToString: { format, date, timezone: 'UTC' } };
  expect(aggregateTasks([{ updated_at }], [{ $project: { _id: 0, last_update } }])).toEqual([
    { last_update: '28/02/2026 às 22:30' },
  ]);
});

test('turns a list of counts into a record', () => {
  const input = {
    input: '$types',
    as: 'typeData',
    in: { k: '$$typeData.type', v: '$$typeData.n' },
  };
  const types = { $arrayToObject: { $map: input } };
  const record = { types: [{ type: 'rg', n: 2 }] };
  expect(aggregateTasks([record], [{ $project: { _id: 0, types } }])).toEqual([
    { types: { rg: 2 } },
  ]);
});

test('gives no row if there is nothing to count', () => {
  const count = (store: string) =>
    aggregateTasks(records, [{ $match: { store } }, { $count: 'count' }]);
  expect(count('B034')).toEqual([{ count: 1 }]);
  expect(count('B999')).toEqual([]);
});

// With `undefined`, the query may be about any store.
test.each([
  [{ store: 'B031' }, ['B031']],
  [{ store: { $in: ['B031', 'B034'] } }, ['B031', 'B034']],
  [{ $or: [{ store: 'B031' }, { store: 'B031' }] }, ['B031']],
  [{ $or: [{ store: 'B031' }, { type: 'rg' }] }, undefined],
  [{}, undefined],
])('%j asks about the stores %j', (condition, stores) => {
  expect(getQueriedStores(condition)).toEqual(stores);
});
