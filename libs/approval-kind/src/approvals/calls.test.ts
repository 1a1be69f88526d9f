import { clearUserData } from '@mobile/platform';
import { expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { withPermit } from '../../../platform/testing/with-permit';
import { createErpApprovalSource } from './erp-approval-source';
import { createGatewayApprovalSource, gatewayService } from './gateway-approval-source';

const fico = { url: 'http://localhost/svc/fico', apiKey: 'key', country: 'br' };
const invoices = createErpApprovalSource<{ orderId: string }>({
  category: 'fb60',
  cacheKey: '@testFb',
});
const retail = createGatewayApprovalSource({
  urlSegment: 'retail',
  cacheKey: '@testRetail',
  via: 'shared',
});
const sales = createGatewayApprovalSource({
  urlSegment: 'sales',
  cacheKey: '@testSales',
  via: 'bare',
});

const approval = { orderId: '1', hash: 'h' };

test.each<{ what: string; run: () => Promise<unknown>; call: string; body?: unknown }>([
  {
    what: 'the list of ERP documents, with the country in small letters',
    run: () => invoices.shared.initModule('A/B C', fico, true),
    call: 'GET /fico/v1/br/fb60/list/approvals/A%2FB%20C',
  },
  {
    what: 'a decision on an ERP document, with the country in capitals',
    run: () => invoices.decide([approval], 'reject', 'MARAUJO'),
    call: 'POST /fico/v1/BR/fb60/action/reject',
    body: { userAd: 'MARAUJO', approval },
  },
  {
    what: 'a file of an ERP document',
    run: () => withPermit(invoices).getFileStream('FOL/1 ?'),
    call: 'GET /fico/v1/BR/fb60/get/file/FOL%2F1%20%3F',
  },
  {
    what: 'the list of orders',
    run: () => retail.shared.initModule('MARAUJO', gatewayService, true),
    call: 'POST /gateway/v1/approvals/retail/list',
    body: { user_ad: 'MARAUJO' },
  },
  {
    what: 'a decision on an order',
    run: () => retail.decide([approval], 'approve', 'MARAUJO'),
    call: 'POST /gateway/v1/approvals/retail/approve',
    body: { user_ad: 'MARAUJO', hash: 'h' },
  },
  {
    what: "the list of a store's sales",
    run: () => sales.shared.initModule('MARAUJO', gatewayService, true, 'B031'),
    call: 'POST /gateway/v1/approvals/sales/list',
    body: { user_ad: 'MARAUJO', store: 'B031' },
  },
])('the call for $what', async ({ run, call, body }) => {
  const calls = playServices(() => ({ body: [] }));
  await run();
  expect(calls.map(({ method, path }) => `${method} ${path}`)).toEqual([call]);
  expect(calls[0]?.body).toEqual(body);
});

test.each([
  ['without a login', undefined, fico, true],
  ['without a key of the service', 'MARAUJO', { ...fico, apiKey: '' }, true],
  ['if only the kept list is wanted', 'MARAUJO', fico, false],
])('%s, no service is asked, and the kept list is given', async (_, userAd, service, fetch) => {
  const calls = playServices(() => ({ body: [approval] }));
  await invoices.shared.initModule('MARAUJO', fico, true);
  expect(await invoices.shared.initModule(userAd, service, fetch)).toEqual([approval]);
  expect(calls).toHaveLength(1);
});

test.each<[string, number, unknown]>([
  ['refused', 400, { message: 'no' }],
  ['blocked', 412, { blocked_by: 'X' }],
])('a decision that is %s keeps the approval', async (_, status, body) => {
  const order = { order_id: '1', hash: 'h' };
  const calls = playServices(({ path }) =>
    path.endsWith('/list') ? { body: [order] } : { status, body },
  );
  const kept = await retail.shared.initModule('MARAUJO', gatewayService, true);
  const outcome = await retail.decide(kept, 'approve', 'MARAUJO');
  expect(outcome).toMatchObject({ done: [], decidedBefore: [], failed: [order] });
  expect([...outcome.failures.values()]).toMatchObject([{ status, body }]);
  // The user reads why at once, and doesn't wait for another list.
  expect(calls.map(({ path }) => path.split('/').at(-1))).toEqual(['list', 'approve']);
  expect(await retail.shared.pendings()).toEqual([order]);
});

test('after a failure, a sale is looked for in the store that it was listed for', async () => {
  const order = { order_id: '1', hash: 'h' };
  playServices(({ path, body }) => {
    if (!path.endsWith('/list')) return { status: 500 };
    return { body: body.store === 'B031' ? [order] : [] };
  });
  const listed = await sales.shared.initModule('MARAUJO', gatewayService, true, 'B031');
  const outcome = await sales.decide(listed, 'approve', 'MARAUJO');
  expect(outcome).toMatchObject({ decidedBefore: [], failed: [order] });
});

test.each([
  ['gateway', sales],
  ['ERP', invoices],
])('after a minute without an answer the %s is given up', async (_, { decide }) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.stubGlobal(
    'fetch',
    (_: string, { signal }: RequestInit) =>
      new Promise((_, fail) => signal?.addEventListener('abort', () => fail(new Error('over')))),
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  const outcome = decide([approval], 'approve', 'MARAUJO');
  // The app then asks what became of the decision, and gives that up after ten more seconds.
  await vi.advanceTimersByTimeAsync(70_000);
  const [refusal] = (await outcome).failures.values();
  expect(refusal?.message).toBe('Request timed out');
});

test('without a login nothing is decided, not even on the device', async () => {
  const calls = playServices(() => ({}));
  for (const action of ['approve', 'discard'] as const) {
    const { done, failures } = await invoices.decide([approval], action, undefined);
    expect(done).toEqual([]);
    expect(failures.get(approval)?.message).toBe('User AD not found');
  }
  expect(calls).toEqual([]);
});

test('after a logout, the next user finds no approvals of the last one, but discarded approvals stay hidden', async () => {
  playServices(() => ({ body: [approval, { orderId: '2' }] }));
  await invoices.shared.initModule('MARAUJO', fico, true);
  await invoices.decide([approval], 'discard', 'MARAUJO');
  await clearUserData();
  expect(await invoices.shared.pendings()).toEqual([]);
  expect(await invoices.shared.getLoadStatus()).toBe('idle');
  expect(await invoices.shared.initModule('HVASCONCELOS', fico, true)).toEqual([{ orderId: '2' }]);
});
