import { type ITaskFilter, TASK_STATUS } from '@mobile/ondra-br-common-components';
import { type IDrillDown, mountFilter, pendingMatch } from './match';

/** A query in the aggregation language of the task service. */
export type Pipeline = Record<string, unknown>[];

/** How many tasks one page has. */
export const DEFAULT_TASK_LIMIT_QTY = 20;

/** The kinds that are switched on. */
const kinds = () => Object.entries(TASK_STATUS).flatMap(([kind, isOn]) => (isOn ? [kind] : []));

/** Pending tasks by store and kind. */
export const taskResume = (stores: string[]): Pipeline => [
  { $match: { type: { $in: kinds() }, ...pendingMatch(stores) } },
  {
    $group: {
      _id: { store: '$store', type: '$type' },
      region_id: { $first: '$region_id' },
      flag_id: { $first: '$flag_id' },
      counter: { $sum: 1 },
    },
  },
  {
    $group: {
      _id: { store: '$_id.store' },
      region_id: { $first: '$region_id' },
      flag_id: { $first: '$flag_id' },
      types: { $push: { type: '$_id.type', counter: '$counter' } },
      counter: { $sum: '$counter' },
    },
  },
  {
    $project: {
      _id: 0,
      store: '$_id.store',
      region_id: 1,
      flag_id: 1,
      types: {
        $arrayToObject: {
          $map: {
            input: '$types',
            as: 'typeData',
            in: { k: '$$typeData.type', v: '$$typeData.counter' },
          },
        },
      },
      counter: '$counter',
    },
  },
  { $sort: { store: 1 } },
];

/** How many tasks were finished, cancelled or still wait, by store and kind. The service keeps these counts ready-made. */
export const statsAgg = (stores: string[]): Pipeline => [
  {
    $match: {
      type: { $in: kinds() },
      store: { $in: stores },
      state: { $in: ['COMPLETED', 'CANCELED', 'PENDING'] },
    },
  },
  {
    $project: {
      _id: 0,
      state: 1,
      store: 1,
      type: 1,
      count: 1,
      last_update: {
        // In store time.
        $dateToString: {
          format: '%d/%m/%Y às %H:%M',
          date: { $dateSubtract: { startDate: '$updated_at', unit: 'hour', amount: 3 } },
          timezone: 'UTC',
        },
      },
    },
  },
];

/** The values by which a kind's tasks can be filtered. */
export const taskFilterCapabilities = (stores: string[], kind: string): Pipeline => [
  { $match: { type: { $in: [kind] }, ...pendingMatch(stores) } },
  {
    $group: {
      _id: '$type',
      sectors: { $addToSet: '$sector' },
      origin: { $addToSet: '$origin' },
      brand: { $addToSet: '$brand' },
    },
  },
];

/** How many tasks have each value of a field. */
const countBy = (match: object, field: string, name: string): Pipeline => [
  { $match: match },
  { $group: { _id: `$${field}`, counter: { $sum: 1 } } },
  { $project: { _id: 0, [name]: '$_id', counter: '$counter' } },
  { $sort: { [name]: 1 } },
];

/** Pending tasks about online orders, by channel. */
export const taskEcommerces = (stores: string[]): Pipeline => {
  // Without the audits, which all other lists have.
  const match = { type: { $in: ['are'] }, ...pendingMatch(stores), category: { $in: ['task'] } };
  return countBy(match, 'origin', 'ecommerce');
};

/** A kind's pending tasks by section. */
export const taskSections = (
  stores: string[],
  selection: IDrillDown,
  filter?: ITaskFilter,
): Pipeline => countBy(mountFilter(stores, selection, filter), 'section', 'section');

/** How many tasks one list has in all. */
export const tasksCounter = (
  stores: string[],
  selection: IDrillDown,
  filter?: ITaskFilter,
): Pipeline => [{ $match: mountFilter(stores, selection, filter) }, { $count: 'count' }];

/** How the service sorts for each order that the user can choose. Any other order means the oldest first. */
const SORT_ORDERS: Record<string, Record<string, 1 | -1>> = {
  createdDesc: { created_at: -1 },
  descriptionAsc: { product_name: 1 },
  descriptionDesc: { product_name: -1 },
  priceBigger: { is_price_increased: -1 },
  priceLower: { is_price_increased: 1 },
  priceAsc: { current_price: 1 },
  priceDesc: { current_price: -1 },
  stockAsc: { stock: 1 },
  stockDesc: { stock: -1 },
};

/** One page of a list of tasks. */
export const tasksFetchPaginate = (
  stores: string[],
  selection: IDrillDown & { activeSkip?: number },
  filter?: ITaskFilter,
  order = '',
): Pipeline => [
  { $match: mountFilter(stores, selection, filter) },
  // `_id` keeps tasks in their places that are equal in the order: else one may fall between two pages.
  { $sort: { ...(SORT_ORDERS[order] ?? { created_at: 1 }), _id: 1 } },
  { $skip: selection.activeSkip ?? 0 },
  { $limit: DEFAULT_TASK_LIMIT_QTY },
];
