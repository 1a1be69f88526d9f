import {
  GoogleAnalytics,
  type ICompetitor,
  InjectorClient,
  type IStore,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import type { IPreCollectionItem } from './pre-collection-item';
import { reportPrice } from './report-price';
import { sendItems } from './send-items';

vi.spyOn(GoogleAnalytics, 'setLogEvent').mockResolvedValue(undefined as never);
const inject = vi.spyOn(InjectorClient, 'create');
const find = vi.spyOn(TasksClient, 'findTasksByQuery');

const store = { id: 'B031' } as IStore;
const DOUBLE = { status: 409 };
const LOST = { status: 504 };
const open = (...result: object[]) => ({ status: 200, data: { result } });

let seen = 0;
const price = (priceCompetitor: string) =>
  ({ sku: ++seen, priceCompetitor, picture: 'a.jpeg' }) as IPreCollectionItem;

async function send(item: IPreCollectionItem, at: Partial<ICompetitor>) {
  const competitor = { description: 'FEIRA', district: '', _id: 'c1', ...at };
  const { done, taken } = await sendItems({
    store,
    items: [item],
    competitor,
    leave: async () => {},
  });
  if (taken) return taken.byOther ? 'of another' : 'taken';
  return done.length ? 'sent' : 'kept';
}

const feira = { competitor_description: 'FEIRA' };

test.each([
  { name: 'of a listed competitor is its own', _id: 'c1', found: open(), outcome: 'sent' },
  { name: 'of an unlisted one may be its own', _id: 'OUTRO', found: open(feira), outcome: 'sent' },
  {
    name: 'of an unlisted one may be that of another',
    _id: 'OUTRO',
    found: open({ competitor_description: 'BAR' }),
    outcome: 'of another',
  },
  { name: 'that can not be read back proves nothing', _id: 'OUTRO', found: LOST, outcome: 'kept' },
])('an open request $name', async ({ _id, found, outcome }) => {
  inject.mockResolvedValue(DOUBLE as never);
  find.mockResolvedValue(found as never);
  expect(await send(price('3'), { _id })).toBe(outcome);
});

test.each([
  ['FEIRA', false],
  ['BAR', true],
])(
  'one price that is refused for an open request of %s is of another competitor: %s',
  async (competitor_description, byOther) => {
    inject.mockResolvedValue(DOUBLE as never);
    find.mockResolvedValue(open({ competitor_description }) as never);
    const competitor = { _id: 'OUTRO', description: 'FEIRA', district: '' };
    const reported = reportPrice({ item: price('3'), competitor, store });
    await expect(reported).rejects.toMatchObject({ byOther });
  },
);

test('a price that the phone has sent twice by itself isn’t refused as a double', async () => {
  const request = { price_competitor: 3, picture: 'a.jpeg' };
  inject.mockResolvedValue(DOUBLE as never);
  find.mockResolvedValue(open(request) as never);
  const competitor = { _id: 'c1', description: 'FEIRA', district: '' };
  expect(await reportPrice({ item: price('3'), competitor, store })).toEqual(request);
});

test.each([
  ['has the price of now', { price_competitor: 2.5, picture: 'b.jpeg' }, 'sent'],
  ['has it as a text', { price_competitor: '2.50', picture: 'b.jpeg' }, 'sent'],
  ['has the price of before', { price_competitor: 3, picture: 'a.jpeg' }, 'taken'],
])('after a lost answer and a correction, an open request that %s', async (_, request, outcome) => {
  inject.mockResolvedValue(LOST as never);
  find.mockResolvedValue(LOST as never);
  const first = price('3');
  expect(await send(first, {})).toBe('kept');
  inject.mockResolvedValue(DOUBLE as never);
  find.mockResolvedValue(open(request) as never);
  for (const _ of ['once', 'and again']) {
    expect(await send({ ...first, priceCompetitor: '2,5' }, {})).toBe(outcome);
  }
});
