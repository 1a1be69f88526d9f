import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { permit } from '../testing/with-permit';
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

// Errors of Android. After this one, the service may have the call.
const lateAnswer = Object.assign(new Error('timeout'), { code: 'SocketTimeoutException' });
// After the next three errors, the service can't have the call.
const unknownHost = new Error('Unable to resolve host "x": No address associated with hostname');
const lateConnection = Object.assign(new Error('failed to connect to x/10.0.0.1 (port 443)'), {
  code: 'SocketTimeoutException',
});
const noConnection = new Error('Failed to connect to x/10.0.0.1:443');

/** Fails after 20 s, when there would still be time for another try. */
const breakLater = (error: Error) =>
  new Promise((_, reject) => setTimeout(() => reject(error), 20_000));

test.each([
  ['a connection on which nothing comes or goes', () => new Promise(() => {}), timedOut],
  ['a service that takes too long', () => Promise.reject(lateAnswer), timedOut],
  ['a connection that breaks', () => breakLater(new Error('unexpected end')), { status: 504 }],
  [
    'a phone without any network',
    () => Promise.reject(unknownHost),
    { status: 504, isUnsent: true },
  ],
  ['a redirect', async () => ({ status: 302, headers: {}, data: '' }), { status: 504 }],
  ['a gateway that fails', async () => ({ status: 502, headers: {}, data: '' }), { status: 504 }],
])('a call that must not arrive twice is not repeated after %s', async (_, answer, record) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  request.mockReset().mockImplementation(answer);
  const client = defineClient({ baseUrl: 'https://x', auth: 'none', via: 'shared' });
  const result = client.post(permit, '/', { isOnceOnly: true });
  await vi.advanceTimersByTimeAsync(75_000);
  expect({ isUnsent: false, ...(await result) }).toMatchObject({ isUnsent: false, ...record });
  expect(request.mock.calls).toMatchObject([
    [{ connectTimeout: 15_000, readTimeout: 60_000, disableRedirects: true }],
  ]);
});

interface DeadSpot {
  /** How long the user stands there. */
  seconds: number;
  /** How many addresses the host has. Android tries one after the other. */
  addresses: number;
  /** Android's error when all addresses have failed. */
  failure: Error;
  /** Seconds for which Android looks for the host. Missing where it knows the addresses. */
  search?: number;
}

/** Plays Android's client for a user who stands in a place without reception. Gives the calls that went out at last. */
function standInDeadSpot({ seconds, addresses, failure, search }: DeadSpot): string[] {
  const sent: string[] = [];
  const begun = performance.now();
  const end = begun + seconds * 1000;
  request.mockReset().mockImplementation(async (options) => {
    const { url, connectTimeout, readTimeout, disableRedirects } = options;
    // Otherwise the call could still go out after the user was told that it failed. Android ignores a limit that is no
    // whole number.
    const endsInTime =
      Number.isInteger(readTimeout) && performance.now() - begun + readTimeout <= 75_000;
    for (let i = 0; i < addresses; i++) {
      // A phone takes a little longer than it was told.
      const limit = search ? search * 1000 : connectTimeout + 30;
      const wait = Math.min(limit, Math.ceil(Math.max(0, end - performance.now())));
      await new Promise((resolve) => setTimeout(resolve, wait));
      if (performance.now() < end) continue;
      sent.push(url);
      // The ERP takes its time.
      if (!endsInTime || !disableRedirects || readTimeout < 10_000) throw lateAnswer;
      return { status: 200, headers: {}, data: '{}' };
    }
    throw failure;
  });
  return sent;
}

test.each<DeadSpot & { end: 'arrives' | 'fails for good' }>([
  { seconds: 20, addresses: 1, failure: lateConnection, end: 'arrives' },
  { seconds: 20, addresses: 1, failure: noConnection, end: 'arrives' },
  { seconds: 20, addresses: 1, failure: unknownHost, end: 'arrives' },
  { seconds: 44, addresses: 1, failure: lateConnection, end: 'arrives' },
  { seconds: 40, addresses: 2, failure: lateConnection, end: 'arrives' },
  // Too late for the ERP to answer before the user is told.
  { seconds: 50, addresses: 1, failure: lateConnection, end: 'fails for good' },
  { seconds: 80, addresses: 1, failure: lateConnection, end: 'fails for good' },
  { seconds: 80, addresses: 4, failure: lateConnection, end: 'fails for good' },
  { seconds: 78, addresses: 1, failure: unknownHost, end: 'fails for good', search: 40 },
])(
  'after $seconds s without reception, a call to a host with $addresses addresses $end',
  async ({ end, ...deadSpot }) => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const sent = standInDeadSpot(deadSpot);
    const client = defineClient({ baseUrl: 'https://x', auth: 'none', via: 'shared' });
    const result = client.post(permit, '/', { isOnceOnly: true });
    // No clock of a phone gives whole milliseconds.
    await vi.advanceTimersByTimeAsync(0.3);
    await vi.advanceTimersByTimeAsync(75_000);
    expect(await result).toMatchObject(
      end === 'arrives' ? { status: 200 } : { status: 504, isUnsent: true },
    );
    await vi.advanceTimersByTimeAsync(600_000);
    expect(sent).toHaveLength(end === 'arrives' ? 1 : 0);
  },
);

test('a phone that slept between two tries sends nothing hours later', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const sent = standInDeadSpot({ seconds: 16, addresses: 1, failure: lateConnection });
  const client = defineClient({ baseUrl: 'https://x', auth: 'none', via: 'shared' });
  const result = client.post(permit, '/', { isOnceOnly: true });
  await vi.advanceTimersByTimeAsync(16_000);
  // Timers and the page's own clock stand still meanwhile.
  vi.setSystemTime(Date.now() + 3 * 60 * 60 * 1000);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await result).toMatchObject(timedOut);
  expect(sent).toEqual([]);
});

test.each([
  ['Trust anchor for certification path not found.', 1],
  // After this failure the web view might send the call twice.
  ['Connection closed by peer', 0],
])(
  'after a handshake that fails with "%s", the page sends the call %i times',
  async (text, count) => {
    request
      .mockReset()
      .mockRejectedValue(new Error(`java.security.cert.CertPathValidatorException: ${text}`));
    const byPage = vi.fn(async () => new Response('{}'));
    vi.stubGlobal('fetch', byPage);
    const client = defineClient({ baseUrl: 'https://x', auth: 'none', via: 'shared' });
    const { status } = await client.post(permit, '/', { isOnceOnly: true });
    expect(status).toBe(count ? 200 : 504);
    expect(byPage).toHaveBeenCalledTimes(count);
  },
);

test.each([
  { platform: 'android', isOnceOnly: true, sender: 'phone' },
  { platform: 'android', isOnceOnly: false, sender: 'page' },
  // An iPhone repeats no POST, and its own client reads answers in another way.
  { platform: 'ios', isOnceOnly: true, sender: 'page' },
])('on $platform, a call with isOnceOnly $isOnceOnly is sent by the $sender', async (row) => {
  const { platform, isOnceOnly, sender } = row;
  phone.platform = platform;
  request.mockReset().mockResolvedValue({ status: 200, headers: {}, data: '' });
  const byPage = vi.fn(async () => new Response('{}'));
  vi.stubGlobal('fetch', byPage);
  const client = defineClient({ baseUrl: 'https://x', auth: 'none', via: 'shared' });
  await client.post(permit, '/', { isOnceOnly });
  expect(request).toHaveBeenCalledTimes(sender === 'phone' ? 1 : 0);
  expect(byPage).toHaveBeenCalledTimes(sender === 'page' ? 1 : 0);
});
