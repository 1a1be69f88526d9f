import type { ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { arrangeRequests, type RequestRules } from './arrange-requests';
import { formatRequestTime } from './format-request-time';

const request = (product_name: string, state: ITask['state'], internal_status?: string) =>
  ({ product_name, state, internal_status }) as ITask;

const REQUESTS = [
  request('Arroz', 'PENDING'),
  request('FEIJÃO', 'COMPLETED', 'REJECTED'),
  request('ARROZ INTEGRAL', 'COMPLETED', 'COMPLETED'),
  request('Aveia', 'CANCELED'),
];

const pending = { key: 'pending', label: 'Aberto', has: (it: ITask) => it.state === 'PENDING' };
const tab = (key: string, has: (it: ITask) => boolean) => ({ key, label: key, has });
const textsOf = (it: ITask) => [it.product_name];

const LISTS: Record<string, RequestRules<ITask>> = {
  /** Its tabs count only what the search has found. */
  countsFound: {
    tabs: [pending, tab('rejected', (it) => it.internal_status === 'REJECTED')],
    search: { textsOf, changesCounts: true },
  },
  /** It has no search, and can be ordered by name. Each request is on one of its tabs. */
  ordered: {
    tabs: [pending, tab('others', (it) => it.state !== 'PENDING')],
    order: {
      options: [],
      initial: 'created',
      sort: (list) => [...list].sort((a, b) => (a.product_name < b.product_name ? -1 : 1)),
    },
  },
  /** Its tabs count all requests, whatever the search finds. */
  countsAll: {
    tabs: [pending, tab('completed', (it) => it.state === 'COMPLETED')],
    search: { textsOf },
  },
};

interface Row {
  what: string;
  list: keyof typeof LISTS;
  choice: Parameters<typeof arrangeRequests>[2];
  shown?: string[];
  counts: number[];
  hasRequestsInTab?: boolean;
}

test.each<Row>([
  {
    what: 'a tab shows its own requests',
    list: 'countsFound',
    choice: { tab: 'pending', term: '' },
    shown: ['Arroz'],
    counts: [1, 1],
  },
  {
    what: 'a tab may count only what the search has found',
    list: 'countsFound',
    choice: { tab: 'pending', term: 'FEI' },
    counts: [0, 1],
  },
  {
    what: 'an unknown tab shows nothing',
    list: 'countsFound',
    choice: { tab: 'unknown', term: '' },
    counts: [1, 1],
    hasRequestsInTab: false,
  },
  {
    what: 'the requests stand in the order in which they were loaded',
    list: 'ordered',
    choice: { tab: 'others', term: '', order: 'created' },
    shown: ['FEIJÃO', 'ARROZ INTEGRAL', 'Aveia'],
    counts: [1, 3],
  },
  {
    what: 'the requests stand in the order that the user has chosen',
    list: 'ordered',
    choice: { tab: 'others', term: '', order: 'name' },
    shown: ['ARROZ INTEGRAL', 'Aveia', 'FEIJÃO'],
    counts: [1, 3],
  },
  {
    what: 'the search looks in the chosen tab, while the tabs count all requests',
    list: 'countsAll',
    choice: { tab: 'completed', term: 'arroz ' },
    shown: ['ARROZ INTEGRAL'],
    counts: [1, 2],
  },
  {
    what: 'a request that belongs to no tab is not found',
    list: 'countsAll',
    choice: { tab: 'pending', term: 'aveia' },
    counts: [1, 2],
  },
])('$what', ({ list, choice, shown = [], counts, hasRequestsInTab = true }) => {
  const arranged = arrangeRequests(REQUESTS, LISTS[list] as RequestRules<ITask>, choice);
  expect({ ...arranged, shown: arranged.shown.map((it) => it.product_name) }).toEqual({
    shown,
    counts,
    hasRequestsInTab,
  });
});

test.each([
  ['2024-05-10T14:25:09.000Z', 'second', '10/05/2024 11:25:09'],
  ['2024-03-05T01:30:00.000Z', 'minute', '04/03/2024 22:30'],
  ['2024-03-05T01:30:00.000Z', 'day', '04/03/2024'],
  ['ontem', 'day', ''],
  [undefined, 'minute', ''],
  [null, 'minute', ''],
] as const)('the time %s, written up to the %s, reads "%s"', (date, upTo, text) =>
  expect(formatRequestTime(date, upTo)).toBe(text),
);
