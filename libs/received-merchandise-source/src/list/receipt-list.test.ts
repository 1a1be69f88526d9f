import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type Call, playServices } from '../../../common-components/testing/play-services';
import { preferences } from '../../../platform/testing/preferences';
import { aRecord } from '../../testing/a-line';
import type { CountedItem } from '../count/counted-item';
import { receiptList } from './receipt-list';

// Each test counts an invoice of its own, and opens it by its key, such as "45".

/** When a record was made: so many minutes after 10 o'clock. */
const at = (minute: number) => `2026-03-02T10:${String(minute).padStart(2, '0')}:00.000Z`;
/** The counted quantities by product number. */
const quantities = (list: CountedItem[]) =>
  Object.fromEntries(list.map(({ sku, countedItemQuantity }) => [sku, countedItemQuantity]));
const shown = () => quantities(receiptList.state.get().countedProducts);
/** Gives the list time to begin its calls. */
const idle = () => new Promise((resolve) => setTimeout(resolve, 5));

/** Whoever awaits `held` waits until `release` is called. */
function holdCalls() {
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  return { held, release: () => release() };
}

/** Plays the service that stores one count for all phones. `answer` may refuse a call with a status, or hold it. */
function playCache(stored: CountedItem[] = [], answer: (call: Call) => unknown = () => undefined) {
  const cache = { stored };
  const calls = playServices(async (call) => {
    const refusal = await answer(call);
    if (refusal) return { status: Number(refusal) };
    if (call.method === 'GET') return { body: cache.stored.length ? { data: cache.stored } : '' };
    if (call.method === 'DELETE' && !cache.stored.length) {
      return { status: 400, body: { message: 'Data not found' } };
    }
    cache.stored = call.body?.data ?? [];
    return {};
  });
  return { cache, calls, writes: () => calls.filter(({ method }) => method !== 'GET') };
}

beforeEach(() => receiptList.close());

test('products that are counted while a call is under way are sent together in the next one', async () => {
  const { held, release } = holdCalls();
  const { cache, writes } = playCache([], ({ path }) => path === '/receipt/store' && held);
  await receiptList.open('45');
  receiptList.record(aRecord(1, '10', at(1)));
  await idle();
  for (const sku of [2, 3, 4]) receiptList.record(aRecord(sku, '5', at(sku)));
  receiptList.record(aRecord(2, '6', at(5)));
  await idle();
  release();
  await vi.waitFor(() =>
    expect(quantities(cache.stored)).toEqual({ 1: '10', 2: '6', 3: '5', 4: '5' }),
  );
  expect(writes().map(({ path }) => path)).toEqual(['/receipt/store', '/receipt/update']);
  expect(cache.stored.map(({ sku }) => sku)).toEqual([2, 4, 3, 1]);
});

test('counts and removals are still there if the phone dies right after them', async () => {
  let isDown = false;
  playCache([aRecord(1, '10', at(1)), aRecord(2, '4', at(2))], () => (isDown ? 504 : undefined));
  await receiptList.open('44');
  receiptList.record(aRecord(5, '8', at(3)));
  await vi.waitFor(async () => expect(await preferences.get('@RMUnsent')).toBe('{}'));
  isDown = true;
  receiptList.record(aRecord(2, '6', at(4)));
  receiptList.remove([aRecord(1, '10', at(1))]);
  receiptList.record(aRecord(3, '9', at(5)));
  await idle();

  vi.resetModules();
  const { receiptList: restarted } = await import('./receipt-list');
  await restarted.resumeAfterRestart('44');
  await vi.waitFor(() =>
    expect(quantities(restarted.state.get().countedProducts)).toEqual({ 2: '6', 3: '9', 5: '8' }),
  );
});

test('after a failed look-up nothing is written until a look-up succeeds, and no count gets lost', async () => {
  let isDown = true;
  const { cache, writes } = playCache([aRecord(1, '10', at(1)), aRecord(2, '4', at(2))], () =>
    isDown ? 500 : undefined,
  );
  expect(await receiptList.open('46')).toBe(false);
  receiptList.record(aRecord(2, '7', at(3)));
  await idle();
  expect(writes()).toEqual([]);
  isDown = false;
  receiptList.record(aRecord(3, '1', at(4)));
  await vi.waitFor(() => expect(quantities(cache.stored)).toEqual({ 1: '10', 2: '7', 3: '1' }));
  expect(shown()).toEqual({ 1: '10', 2: '7', 3: '1' });
});

test('the last count is sent by itself when the line is back, and again if a colleague’s phone has overwritten it', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  let isDown = false;
  const { cache, writes } = playCache([aRecord(1)], () => (isDown ? 504 : undefined));
  await receiptList.open('59');
  isDown = true;
  receiptList.record(aRecord(2, '10', at(1)));
  receiptList.close();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(quantities(cache.stored)).toEqual({ 1: '1' });
  isDown = false;
  await vi.advanceTimersByTimeAsync(11_000);
  expect(quantities(cache.stored)).toEqual({ 1: '1', 2: '10' });

  // The colleague's phone had read the list before that, and wrote it after.
  cache.stored = [aRecord(3, '5', at(1)), aRecord(1)];
  await vi.advanceTimersByTimeAsync(60_000);
  expect(quantities(cache.stored)).toEqual({ 1: '1', 2: '10', 3: '5' });
  expect(writes()).toHaveLength(2);
});

test('unsent counts and removals are there again at the next search', async () => {
  let isDown = false;
  const { cache } = playCache([aRecord(1), aRecord(2)], ({ method }) =>
    isDown && method !== 'GET' ? 504 : undefined,
  );
  await receiptList.open('47');
  isDown = true;
  receiptList.record(aRecord(3, '9', at(3)));
  receiptList.remove([aRecord(1)]);
  await idle();
  receiptList.close();
  await receiptList.open('other');
  expect(shown()).not.toHaveProperty('3');
  receiptList.close();
  isDown = false;
  await receiptList.open('47');
  expect(shown()).toEqual({ 2: '1', 3: '9' });
  expect(quantities(cache.stored)).toEqual({ 2: '1', 3: '9' });
  expect(await preferences.get('@RMUnsent')).toBe('{}');
});

test('a corrected count stays if the line drops while the first one is being sent', async () => {
  const { held, release } = holdCalls();
  let isDown = false;
  const { cache, calls } = playCache([], async ({ method }) => {
    if (method !== 'POST' || isDown) return isDown && 504;
    await held;
    isDown = true;
  });
  await receiptList.open('56');
  receiptList.record(aRecord(1, '10', at(1)));
  await vi.waitFor(() => expect(calls.at(-1)?.method).toBe('POST'));
  receiptList.record(aRecord(1, '12', at(2)));
  release();
  await vi.waitFor(() => expect(calls.at(-1)?.method).toBe('GET'));
  receiptList.close();
  expect(quantities(cache.stored)).toEqual({ 1: '10' });

  isDown = false;
  await receiptList.open('56');
  expect(shown()).toEqual({ 1: '12' });
  expect(quantities(cache.stored)).toEqual({ 1: '12' });
});

test('when an old unsent change meets a colleague’s count, the later one wins', async () => {
  let isDown = false;
  const { cache } = playCache(
    [1, 2, 3, 4].map((sku) => aRecord(sku, '5', at(0))),
    () => (isDown ? 504 : undefined),
  );
  await receiptList.open('51');
  isDown = true;
  receiptList.record(aRecord(1, '10', at(2)));
  receiptList.record(aRecord(2, '10', at(2)));
  receiptList.remove([aRecord(3, '5', at(0)), aRecord(4, '5', at(0))]);
  await idle();
  receiptList.close();

  // The user who removed the third product had not seen that there are 24.
  const counted = [aRecord(1, '24', at(3)), aRecord(2, '24', at(1)), aRecord(3, '24', at(1))];
  cache.stored = [...counted, aRecord(4, '5', at(0))];
  isDown = false;
  await receiptList.open('51');
  expect(shown()).toEqual({ 1: '24', 2: '10', 3: '24' });
  expect(quantities(cache.stored)).toEqual(shown());
  expect(await preferences.get('@RMUnsent')).toBe('{}');
});

test('a removal that an older version has kept takes nothing away that was counted since', async () => {
  // Older versions noted only the number of a removed product, not when it was removed.
  await preferences.set(
    '@RMUnsent',
    JSON.stringify({ 53: { counted: [aRecord(2)], removed: [1] } }),
  );
  playCache([aRecord(1)]);
  await receiptList.open('53');
  expect(shown()).toEqual({ 1: '1', 2: '1' });
  expect(await preferences.get('@RMUnsent')).toBe('{}');
});

test('two people who count the same invoice at the same time lose nothing', async () => {
  const { cache } = playCache([aRecord(1)]);
  await receiptList.open('54');
  cache.stored = [...cache.stored, aRecord(2, '24', at(1))];
  receiptList.record(aRecord(3, '5', at(2)));
  await vi.waitFor(() => expect(quantities(cache.stored)).toEqual({ 1: '1', 2: '24', 3: '5' }));
  expect(shown()).toEqual({ 1: '1', 2: '24', 3: '5' });

  // The colleague goes on. This phone gets the new counts before the invoice is decided, although it has counted nothing.
  cache.stored = [aRecord(3, '8', at(4)), aRecord(4, '7', at(3))];
  await receiptList.refresh();
  expect(shown()).toMatchObject({ 3: '8', 4: '7' });
});

test('a colleague’s count of a product that was removed here stays', async () => {
  const { cache } = playCache([aRecord(1), aRecord(2)]);
  await receiptList.open('58');
  receiptList.remove([aRecord(1)]);
  await vi.waitFor(() => expect(quantities(cache.stored)).toEqual({ 2: '1' }));
  // Their clock is some minutes late.
  cache.stored = [aRecord(1, '24', at(1)), ...cache.stored];
  receiptList.record(aRecord(3, '5', at(2)));
  await vi.waitFor(() => expect(quantities(cache.stored)).toEqual({ 1: '24', 2: '1', 3: '5' }));
});

test('a removed product stays out, though the invoice was opened again while its count was being sent', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const { held, release } = holdCalls();
  const { cache, writes } = playCache([aRecord(1)], ({ method }) => method !== 'GET' && held);
  await receiptList.open('61');
  receiptList.record(aRecord(2, '5', at(1)));
  await vi.waitFor(() => expect(writes()).toHaveLength(1));
  receiptList.close();
  const opened = receiptList.open('61');
  release();
  await opened;
  receiptList.remove([aRecord(2, '5', at(1))]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(quantities(cache.stored)).toEqual({ 1: '1' });
  expect(writes()).toHaveLength(2);
});

test('a service that refuses is asked more and more seldom', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  let isRefused = false;
  const { calls } = playCache([aRecord(1)], () => (isRefused ? 401 : undefined));
  await receiptList.open('62');
  isRefused = true;
  receiptList.record(aRecord(2, '5', at(1)));
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  expect(calls.length).toBeLessThan(60);
});

test('a product that is removed and counted anew keeps the new count, though the clock of the colleague who had counted it is ahead', async () => {
  let isDown = false;
  const { cache } = playCache([aRecord(1, '24', at(9))], () => (isDown ? 504 : undefined));
  await receiptList.open('63');
  isDown = true;
  receiptList.remove(receiptList.state.get().countedProducts);
  receiptList.record(aRecord(1, '5', at(1)));
  await idle();
  expect(shown()).toEqual({ 1: '5' });
  isDown = false;
  receiptList.record(aRecord(2, '1', at(2)));
  await vi.waitFor(() => expect(quantities(cache.stored)).toMatchObject({ 2: '1' }));
  expect(shown()).toEqual({ 1: '5', 2: '1' });
});

test('a list that the service has lost comes back with the next counted product, not by itself', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const { cache } = playCache([aRecord(1)]);
  await receiptList.open('60');
  receiptList.record(aRecord(2, '5', at(1)));
  await vi.waitFor(() => expect(quantities(cache.stored)).toEqual({ 1: '1', 2: '5' }));
  cache.stored = [];
  await vi.advanceTimersByTimeAsync(60_000);
  expect(cache.stored).toEqual([]);
  receiptList.record(aRecord(3, '7', at(2)));
  await vi.waitFor(() => expect(quantities(cache.stored)).toEqual({ 1: '1', 2: '5', 3: '7' }));
});

test('a record whose product number came as a text is replaced, not doubled; other records are sent back unchanged', async () => {
  const texts = [aRecord(1), aRecord(2), aRecord(3)].map((it) => ({ ...it, sku: String(it.sku) }));
  const { cache } = playCache(texts);
  await receiptList.open('55');
  receiptList.record(aRecord(1, '9', at(2)));
  receiptList.remove([aRecord(2)]);
  await vi.waitFor(() => expect(cache.stored).toHaveLength(2));
  expect(cache.stored).toEqual([aRecord(1, '9', at(2)), texts[2]]);
});

test('removing the last product empties the count for every phone', async () => {
  const { cache } = playCache([aRecord(1)]);
  await receiptList.open('48');
  receiptList.remove([aRecord(1)]);
  await vi.waitFor(() => expect(cache.stored).toEqual([]));
  expect(shown()).toEqual({});
});

test('wiping a count drops what was not sent, unless it fails', async () => {
  let isDown = true;
  playCache([], ({ method }) => (isDown && method !== 'GET' ? 504 : undefined));
  await receiptList.open('49');
  receiptList.record(aRecord(1));
  await idle();
  const search = async () => {
    receiptList.close();
    await receiptList.open('49');
    return shown();
  };
  expect(await receiptList.wipeForEveryone('49')).toMatchObject({ status: 504 });
  expect(await search()).toEqual({ 1: '1' });
  isDown = false;
  expect(await receiptList.wipeForEveryone('49')).toMatchObject({ status: 400 });
  expect(await search()).toEqual({});
});

test.each([
  { outcome: 'works', methods: ['GET', 'DELETE'], left: {} },
  {
    // The products that were counted before the wiping are sent after all.
    outcome: 'fails',
    refusal: 504,
    methods: ['GET', 'DELETE', 'GET', 'POST'],
    left: { 1: '1', 2: '1', 3: '1' },
  },
])(
  'wiping a count waits only for the call under way; if the wiping $outcome, the service then has $left',
  async ({ refusal, methods, left }) => {
    const { held, release } = holdCalls();
    const { cache, calls } = playCache([], async ({ method }) => {
      if (method === 'GET') await held;
      return method === 'DELETE' ? refusal : undefined;
    });
    const search = receiptList.open(`52 ${refusal}`);
    await vi.waitFor(() => expect(calls).toHaveLength(1));
    for (const sku of [1, 2, 3]) receiptList.record(aRecord(sku, '1', at(sku)));
    receiptList.close();
    const wiping = receiptList.wipeForEveryone(`52 ${refusal}`);
    release();
    await Promise.all([search, wiping]);
    await vi.waitFor(() => expect(calls.map(({ method }) => method)).toEqual(methods));
    await vi.waitFor(() => expect(quantities(cache.stored)).toEqual(left));
  },
);

test('several look-ups on a silent line delay a wipe by one call only', async () => {
  const { held, release } = holdCalls();
  let isSilent = false;
  const { calls } = playCache([aRecord(1)], () => isSilent && held);
  await receiptList.open('57');
  isSilent = true;
  const looks = [1, 2, 3].map(() => receiptList.refresh());
  await vi.waitFor(() => expect(calls).toHaveLength(2));
  const wiping = receiptList.wipeForEveryone('57');
  release();
  await Promise.all([...looks, wiping]);
  expect(calls.map(({ method }) => method)).toEqual(['GET', 'GET', 'DELETE']);
});

test('records without a product number are left out', async () => {
  playCache([null, {}, aRecord(1)] as CountedItem[]);
  await receiptList.open('50');
  expect(shown()).toEqual({ 1: '1' });
});
