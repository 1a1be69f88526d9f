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
import { keepFailed, sendItems } from './send-items';

vi.spyOn(GoogleAnalytics, 'setLogEvent').mockResolvedValue(undefined as never);
const inject = vi.spyOn(InjectorClient, 'create');
const find = vi.spyOn(TasksClient, 'findTasksByQuery');

const store = { id: 'B031' } as IStore;
const DOUBLE = { status: 409 };
const LOST = { status: 504 };
/** The service's answer when the app looks for open requests. */
const open = (...result: object[]) => ({ status: 200, data: { result } });

let lastSku = 0;
/** An item with this price, of another product each time. */
const itemAt = (priceCompetitor: string) =>
  ({ sku: ++lastSku, priceCompetitor, picture: 'a.jpeg' }) as IPreCollectionItem;

/** Sends a collection and says what became of it. */
async function send(items: IPreCollectionItem[], at: Partial<ICompetitor>) {
  const competitor = { description: 'FEIRA', district: '', _id: 'c1', ...at };
  const { done, openRequest } = await sendItems({
    store,
    items,
    competitor,
    removeFromDevice: async () => {},
  });
  if (openRequest)
    return openRequest.isOfOtherCompetitor ? 'refused for another competitor' : 'refused';
  return done.length ? 'sent' : 'kept';
}

const feira = { competitor_description: 'FEIRA' };

test.each([
  { at: 'a listed competitor', _id: 'c1', has: 'any', found: open(), outcome: 'sent' },
  {
    at: 'an unlisted competitor',
    _id: 'OUTRO',
    has: 'its own',
    found: open(feira),
    outcome: 'sent',
  },
  {
    at: 'an unlisted competitor',
    _id: 'OUTRO',
    has: 'another one’s',
    found: open({ competitor_description: 'BAR' }),
    outcome: 'refused for another competitor',
  },
  {
    at: 'an unlisted competitor',
    _id: 'OUTRO',
    has: 'an unreadable',
    found: LOST,
    outcome: 'kept',
  },
])(
  'a collected price at $at that meets $has open request is $outcome',
  async ({ _id, found, outcome }) => {
    inject.mockResolvedValue(DOUBLE as never);
    find.mockResolvedValue(found as never);
    expect(await send([itemAt('3')], { _id })).toBe(outcome);
  },
);

test.each([
  ['FEIRA', false],
  ['BAR', true],
])(
  'a single price at the unlisted FEIRA is refused for a request about %s (another competitor: %s)',
  async (competitor_description, isOfOtherCompetitor) => {
    inject.mockResolvedValue(DOUBLE as never);
    find.mockResolvedValue(open({ competitor_description }) as never);
    const competitor = { _id: 'OUTRO', description: 'FEIRA', district: '' };
    const reported = reportPrice({ item: itemAt('3'), competitor, store });
    await expect(reported).rejects.toMatchObject({ isOfOtherCompetitor });
  },
);

test('an open request is no reason for items that stay if another one has failed', async () => {
  inject.mockResolvedValueOnce(DOUBLE as never).mockResolvedValueOnce({ status: 400 } as never);
  find.mockResolvedValue(open() as never);
  expect(await send([itemAt('3'), itemAt('4')], { _id: 'OUTRO' })).toBe('kept');
});

test('a price that the phone has sent twice by itself isn’t refused as a double', async () => {
  const request = { price_competitor: 3, picture: 'a.jpeg' };
  inject.mockResolvedValue(DOUBLE as never);
  find.mockResolvedValue(open(request) as never);
  const competitor = { _id: 'c1', description: 'FEIRA', district: '' };
  expect(await reportPrice({ item: itemAt('3'), competitor, store })).toEqual(request);
});

test.each([
  { has: 'it', request: { price_competitor: 2.5, picture: 'b.jpeg' }, outcome: 'sent' },
  {
    has: 'it as a text',
    request: { price_competitor: '2.50', picture: 'b.jpeg' },
    outcome: 'sent',
  },
  { has: 'the old price', request: { price_competitor: 3, picture: 'a.jpeg' }, outcome: 'refused' },
])(
  'a price that is corrected after a lost answer is $outcome if the open request has $has',
  async ({ request, outcome }) => {
    inject.mockResolvedValue(LOST as never);
    find.mockResolvedValue(LOST as never);
    const item = itemAt('3');
    expect(await send([item], {})).toBe('kept');
    inject.mockResolvedValue(DOUBLE as never);
    find.mockResolvedValue(open(request) as never);
    for (const _ of ['first try', 'second try']) {
      expect(await send([{ ...item, priceCompetitor: '2,5' }], {})).toBe(outcome);
    }
  },
);

test('an item that stays keeps the price that our tills have told during the sending', () => {
  const [sent, failed, refused] = [itemAt('1'), itemAt('2'), itemAt('3')];
  const updated = { ...failed, pricePDV: 7.77 } as IPreCollectionItem;
  expect(keepFailed([sent, updated, refused], [refused, failed])).toEqual([refused, updated]);
});
