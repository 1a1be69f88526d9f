import type { IAuditedItemInput, IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playServices } from '../../common-components/testing/play-services';
import { recordItem } from './record-item';

const bread = { ean: 7899428000104, sku: 1000123 } as IProduct;

test.each([
  { outcome: 'counts as the sent one', STORE: 'B031', isRecorded: true },
  { outcome: 'doesn’t count as the sent one', STORE: 'B034', isRecorded: false },
])(
  'an item of store B031 was sent without an answer: the item that the service lists for store $STORE $outcome',
  async ({ STORE, isRecorded }) => {
    // The app remembers items without an answer. With one product number for both, the second case would pass for a
    // second try of the first.
    const item = { STORE: 'B031', MATNR: STORE, EAN11: '7899428000104' } as IAuditedItemInput;
    const kept = { _id: 'a', product: { ...item, STORE } };
    playServices(({ method }) => (method === 'GET' ? { body: [kept] } : { status: 504 }));
    const recorded = recordItem(item, bread, { isKnownToBeNew: true });
    if (isRecorded) expect(await recorded).toEqual(kept);
    else await expect(recorded).rejects.toThrow();
  },
);

test('an item isn’t sent again while the app can’t find out whether it has arrived', async () => {
  const item = { STORE: 'B031', MATNR: '1', EAN11: '7899428000104' } as IAuditedItemInput;
  const made = (CREATE_AT: string) => ({ _id: CREATE_AT, product: item, infos: { CREATE_AT } });
  let stored: object[] | undefined;
  const calls = playServices(({ method }) =>
    method === 'GET' && stored ? { body: stored } : { status: 504 },
  );
  const record = () => recordItem(item, bread).catch(() => 'failed');
  expect([await record(), await record()]).toEqual(['failed', 'failed']);
  const justRecorded = made(new Date().toISOString());
  // The service also lists the same product from an earlier audit. That one must not count as the new item.
  stored = [made('2026-01-01T10:00:00Z'), justRecorded];
  expect(await record()).toEqual(justRecorded);
  expect(calls.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('a recorded item can be missing in the service’s answer', async () => {
  const item = { STORE: 'B031', MATNR: '1', EAN11: '7899428000104' } as IAuditedItemInput;
  for (const body of ['', {}, { _id: 'a' }]) {
    playServices(() => ({ body }));
    expect(await recordItem(item, bread, { isKnownToBeNew: true })).toBeUndefined();
  }
});
