import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { permit } from '../testing/to';
import { defineClient } from './define-client';

const request = vi.hoisted(() => vi.fn());
const phone = vi.hoisted(() => ({ platform: 'android' }));

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => true, getPlatform: () => phone.platform },
  CapacitorHttp: { request },
}));

beforeEach(() => {
  phone.platform = 'android';
  vi.stubGlobal('location', { origin: 'https://localhost' });
  vi.stubGlobal('navigator', { userAgent: 'the page' });
});

const timedOut = { status: 504, message: 'Request timed out' };
const outOfReach = Object.assign(new Error('failed to connect'), {
  code: 'SocketTimeoutException',
});

test.each([
  ['a line on which nothing comes or goes', () => new Promise(() => {}), timedOut],
  ['a host out of reach', () => Promise.reject(outOfReach), timedOut],
  ['a line that breaks', () => Promise.reject(new Error('unexpected end')), { status: 504 }],
  ['a redirect', async () => ({ status: 302, headers: {}, data: '' }), { status: 504 }],
  ['a gateway that fails', async () => ({ status: 502, headers: {}, data: '' }), { status: 504 }],
])('%s is no answer to what must arrive once', async (_, answer, record) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  request.mockImplementation(answer);
  const client = defineClient({ base: 'https://x', auth: 'none', via: 'shared' });
  const result = client.post(permit, '/', { isOnceOnly: true });
  await vi.advanceTimersByTimeAsync(75_000);
  expect(await result).toMatchObject(record);
  expect(request.mock.lastCall?.[0]).toMatchObject({
    connectTimeout: 15_000,
    readTimeout: 60_000,
    disableRedirects: true,
  });
});

test.each([
  ['android', 'what must arrive once', 1, { isOnceOnly: true }],
  ['android', 'all else', 0, {}],
  // It repeats no POST, and its own client reads answers in another way.
  ['ios', 'what must arrive once', 0, { isOnceOnly: true }],
])('%s: of %s the phone’s own client sends %i', async (platform, _, count, options) => {
  phone.platform = platform;
  request.mockReset().mockResolvedValue({ status: 200, headers: {}, data: '' });
  const byPage = vi.fn(async () => new Response('{}'));
  vi.stubGlobal('fetch', byPage);
  await defineClient({ base: 'https://x', auth: 'none', via: 'shared' }).post(permit, '/', options);
  expect(request).toHaveBeenCalledTimes(count);
  expect(byPage).toHaveBeenCalledTimes(1 - count);
});
