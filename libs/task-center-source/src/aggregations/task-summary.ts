import { clock, DAY_MS } from '@mobile/platform';

/** From midnight to midnight in the store: three hours behind UTC, all year. */
function storeDay() {
  const start = new Date(`${clock.todayDateString()}T03:00:00.000Z`);
  return { $gte: start.toISOString(), $lt: new Date(start.getTime() + DAY_MS).toISOString() };
}

/** No screen shows these, but the service has always been asked for them. */
const NAMES = { flag_name: { $first: '$flag_name' }, region_name: { $first: '$region_name' } };

/**
 * A query in the task service's aggregation language: how many of the store's tasks and audits of the day are in which
 * state. The service has always been asked in these steps, though fewer would do.
 * @param type a condition for the kinds that count. If it is missing, all do.
 */
export const taskSummary = (store: string, type: object = { $nin: [] }) => [
  {
    $match: { type, created_at: storeDay(), store, category: { $in: ['task', 'audit'] } },
  },
  { $sort: { created_at: 1 } },
  {
    $group: {
      _id: { store: '$store', state: '$state', category: '$category' },
      count: { $sum: 1 },
      ...NAMES,
    },
  },
  {
    $group: {
      _id: { store: '$_id.store', category: '$_id.category' },
      statuses: { $push: { k: '$_id.state', v: '$count' } },
      ...NAMES,
    },
  },
  {
    $group: {
      _id: { store: '$_id.store', category: '$_id.category' },
      metrics: { $first: { $arrayToObject: '$statuses' } },
      ...NAMES,
    },
  },
  {
    $project: {
      _id: 0,
      store: '$_id', // a record of the store's id and the category, as `IDayCount` has it
      metrics: '$metrics',
      flag_name: '$flag_name',
      region_name: '$region_name',
    },
  },
  { $sort: { store: 1 } },
];
