import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { permit } from '../testing/to';
import { defineClient } from './define-client';

const request = vi.hoisted(() => vi.fn());

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => true, getPlatform: () => 'android' },
  CapacitorHttp: { request },
}));

beforeEach(() => {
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
