import type { ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { arrangeRequests, type RequestRules } from './arrange-requests';
import { requestTime } from './request-time';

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

/**
 * `byOutcome`: the counts follow the search. `ordered`: each request is on one of the tabs. `searched`: cancelled
 * requests are on no tab.
 */
const LISTS: Record<string, RequestRules<ITask>> = {
  byOutcome: {
    tabs: [pending, tab('rejected', (it) => it.internal_status === 'REJECTED')],
    search: { textsOf, counts: true },
  },
  ordered: {
    tabs: [pending, tab('others', (it) => it.state !== 'PENDING')],
    order: {
      options: [],
      initial: 'created',
      sort: (list) => [...list].sort((a, b) => (a.product_name < b.product_name ? -1 : 1)),
    },
  },
  searched: {
    tabs: [pending, tab('completed', (it) => it.state === 'COMPLETED')],
    search: { textsOf },
  },
};

interface Row {
  list: keyof typeof LISTS;
  choice: Parameters<typeof arrangeRequests>[2];
  shown?: string[];
  counts: number[];
  isFilled?: boolean;
}

test.each<Row>([
  { list: 'byOutcome', choice: { tab: 'pending', term: '' }, shown: ['Arroz'], counts: [1, 1] },
  { list: 'byOutcome', choice: { tab: 'pending', term: 'FEI' }, counts: [0, 1] },
  { list: 'byOutcome', choice: { tab: 'unknown', term: '' }, counts: [1, 1], isFilled: false },
  {
    list: 'ordered',
    choice: { tab: 'others', term: '', order: 'created' },
    shown: ['FEIJÃO', 'ARROZ INTEGRAL', 'Aveia'],
    counts: [1, 3],
  },
  {
    list: 'ordered',
    choice: { tab: 'others', term: '', order: 'name' },
    shown: ['ARROZ INTEGRAL', 'Aveia', 'FEIJÃO'],
    counts: [1, 3],
  },
  {
    list: 'searched',
    choice: { tab: 'completed', term: 'arroz ' },
    shown: ['ARROZ INTEGRAL'],
    counts: [1, 2],
  },
  { list: 'searched', choice: { tab: 'pending', term: 'aveia' }, counts: [1, 2] },
])('the list $list at $choice', ({ list, choice, shown = [], counts, isFilled = true }) => {
  const arranged = arrangeRequests(REQUESTS, LISTS[list] as RequestRules<ITask>, choice);
  expect({ ...arranged, shown: arranged.shown.map((it) => it.product_name) }).toEqual({
    shown,
    counts,
    isFilled,
  });
});

test.each([
  ['2024-05-10T14:25:09.000Z', 'second', '10/05/2024 11:25:09'],
  ['2024-03-05T01:30:00.000Z', 'minute', '04/03/2024 22:30'],
  ['2024-03-05T01:30:00.000Z', 'day', '04/03/2024'],
  ['ontem', 'day', ''],
  [undefined, 'minute', ''],
  [null, 'minute', ''],
] as const)('%s up to the %s reads "%s"', (date, upTo, text) =>
  expect(requestTime(date, upTo)).toBe(text),
);
