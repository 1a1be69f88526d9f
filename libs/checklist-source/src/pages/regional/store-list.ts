import { searchRows } from '@mobile/platform';
import type { StoreStatistics } from '../../contexts/create-checklists';
import type { Answer, Daily } from '../../daily';
import type { FilterRevision, OrderBy } from '../../review/filter-revision';

interface ListOptions extends FilterRevision {
  type: Daily['type'];
  search: string;
}

/** The service may send a count as a text. */
const countOf = ({ statistics }: StoreStatistics, answer: Answer): number =>
  Number.parseInt(String(statistics?.[answer] ?? 0), 10) || 0;

/** How often an answer was given, with at least two digits. */
export const getCounter = (entry: StoreStatistics, answer: Answer): string =>
  String(countOf(entry, answer)).padStart(2, '0');

type Order = (a: StoreStatistics, b: StoreStatistics) => number;

const byStore: Order = ({ store: a }, { store: b }) => (a < b ? -1 : Number(a > b));
/** Stores with any such answer come before those with none. */
const withAnswerFirst =
  (answer: Answer): Order =>
  (a, b) =>
    Number(countOf(b, answer) > 0) - Number(countOf(a, answer) > 0);

const ORDERS: Record<OrderBy, Order> = {
  notConform: withAnswerFirst('Não'),
  conform: withAnswerFirst('Sim'),
  storeAz: byStore,
  storeZa: (a, b) => byStore(b, a),
};

const getSearchTexts = ({ store }: StoreStatistics) => [store];

/** For the regional review, in the user's order; `seeBy` keeps one state, or "" all. */
export const createStoreList = (
  statistics: StoreStatistics[],
  { type, search, seeBy, orderBy }: ListOptions,
): StoreStatistics[] =>
  searchRows(statistics, search, getSearchTexts)
    .filter((entry) => entry.type === type && (!seeBy || entry.stateParsed === seeBy))
    .sort(ORDERS[orderBy] ?? byStore);
