import { runLogoutHooks } from '@mobile/feature-kit';
import { expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { erpApprovals } from './erp-approvals';
import { gatewayApprovals, gatewayService } from './gateway-approvals';

const fico = { url: 'http://localhost/svc/fico', apiKey: 'key', country: 'br' };
const invoices = erpApprovals<{ orderId: string }>({ name: 'fb60', cacheKey: '@testFb' });
const retail = gatewayApprovals({ name: 'retail', cacheKey: '@testRetail', via: 'shared' });
const sales = gatewayApprovals({ name: 'sales', cacheKey: '@testSales', via: 'bare' });

const ignore = () => {};
const approval = { orderId: '1', hash: 'h' };

test.each<[string, () => Promise<unknown>, string, unknown?]>([
  [
    'ERP documents are listed under small letters',
    () => invoices.shared.initModule('A/B C', fico, true),
    'GET /fico/v1/br/fb60/list/approvals/A%2FB%20C',
  ],
  [
    'and decided on under capitals',
    () => invoices.decide([approval], 'reject', 'MARAUJO', ignore),
    'POST /fico/v1/BR/fb60/action/reject',
    { userAd: 'MARAUJO', approval },
  ],
  [
    'a file',
    () => invoices.getFileStream('FOL/1 ?'),
    'GET /fico/v1/BR/fb60/get/file/FOL%2F1%20%3F',
  ],
  [
    'orders',
    () => retail.shared.initModule('MARAUJO', gatewayService, true),
    'POST /gateway/v1/approvals/retail/list',
    { user_ad: 'MARAUJO' },
  ],
  [
    'an order',
    () => retail.decide([approval], 'approve', 'MARAUJO', ignore),
    'POST /gateway/v1/approvals/retail/approve',
    { user_ad: 'MARAUJO', hash: 'h' },
  ],
  [
    "a store's sales",
    () => sales.shared.initModule('MARAUJO', gatewayService, true, 'B031'),
    'POST /gateway/v1/approvals/sales/list',
    { user_ad: 'MARAUJO', store: 'B031' },
  ],
])('%s', async (_, ask, call, body) => {
  const calls = playServices(() => ({ body: [] }));
  await ask();
  expect(calls.map(({ method, path }) => `${method} ${path}`)).toEqual([call]);
  expect(calls[0]?.body).toEqual(body);
});

test.each([
  ['no login', undefined, fico, true],
  ['no key', 'MARAUJO', { ...fico, apiKey: '' }, true],
  ['no wish for it', 'MARAUJO', fico, false],
])('with %s nobody is asked, and the kept list stays', async (_, userAd, service, fetch) => {
  const calls = playServices(() => ({ body: [approval] }));
  await invoices.shared.initModule('MARAUJO', fico, true);
  expect(await invoices.shared.initModule(userAd, service, fetch)).toEqual([approval]);
  expect(calls).toHaveLength(1);
});

test.each<[string, number, unknown, string]>([
  ['refused', 500, { message: 'no' }, 'http 500'],
  ['blocked', 412, { blocked_by: 'X' }, 'blocked by X'],
])('a decision that is %s keeps the approval', async (_, status, body, reason) => {
  const order = { order_id: '1', hash: 'h' };
  playServices(({ path }) => (path.endsWith('/list') ? { body: [order] } : { status, body }));
  const [kept] = await retail.shared.initModule('MARAUJO', gatewayService, true);
  const heard = vi.fn();
  const batch = await retail.decide([kept ?? {}], 'approve', 'MARAUJO', (refusal) =>
    heard(
      refusal.body.blocked_by ? `blocked by ${refusal.body.blocked_by}` : `http ${refusal.status}`,
    ),
  );
  expect(batch).toMatchObject({ done: [], failed: [order] });
  expect(heard).toHaveBeenCalledWith(reason);
  expect(await retail.shared.pendings()).toEqual([order]);
});

test('a gateway that never answers is given up after a minute', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.stubGlobal(
    'fetch',
    (_: string, { signal }: RequestInit) =>
      new Promise((_, fail) => signal?.addEventListener('abort', () => fail(new Error('over')))),
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  const heard = vi.fn();
  void sales.decide([approval], 'approve', 'MARAUJO', heard);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard.mock.calls[0]?.[0].message).toBe('Request timed out');
});

test('without a login nothing is decided, not even on the device', async () => {
  const calls = playServices(() => ({}));
  for (const action of ['approve', 'discard'] as const) {
    const heard = vi.fn();
    const { done } = await invoices.decide([approval], action, undefined, heard);
    expect(done).toEqual([]);
    expect(heard.mock.calls[0]?.[0].message).toBe('User AD not found');
  }
  expect(calls).toEqual([]);
});

test('the next user finds nothing of the last one but what was discarded', async () => {
  playServices(() => ({ body: [approval, { orderId: '2' }] }));
  await invoices.shared.initModule('MARAUJO', fico, true);
  await invoices.decide([approval], 'discard', 'MARAUJO', ignore);
  await runLogoutHooks();
  expect(await invoices.shared.pendings()).toEqual([]);
  expect(await invoices.shared.standing()).toBe('unasked');
  expect(await invoices.shared.initModule('HVASCONCELOS', fico, true)).toEqual([{ orderId: '2' }]);
});
