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
const lateAnswer = Object.assign(new Error('timeout'), { code: 'SocketTimeoutException' });
const nameless = new Error('Unable to resolve host "x": No address associated with hostname');

/** Late enough for another try. */
const breakLater = (error: Error) =>
  new Promise((_, reject) => setTimeout(() => reject(error), 20_000));

test.each([
  ['a line on which nothing comes or goes', () => new Promise(() => {}), timedOut],
  ['a service that takes too long', () => Promise.reject(lateAnswer), timedOut],
  ['a line that breaks', () => breakLater(new Error('unexpected end')), { status: 504 }],
  ['a phone without any network', () => Promise.reject(nameless), { status: 504, isUnsent: true }],
  ['a redirect', async () => ({ status: 302, headers: {}, data: '' }), { status: 504 }],
  ['a gateway that fails', async () => ({ status: 502, headers: {}, data: '' }), { status: 504 }],
])('%s is no answer to what must arrive once', async (_, answer, record) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  request.mockReset().mockImplementation(answer);
  const client = defineClient({ base: 'https://x', auth: 'none', via: 'shared' });
  const result = client.post(permit, '/', { isOnceOnly: true });
  await vi.advanceTimersByTimeAsync(75_000);
  expect({ isUnsent: false, ...(await result) }).toMatchObject({ isUnsent: false, ...record });
  expect(request.mock.calls).toMatchObject([
    [{ connectTimeout: 15_000, readTimeout: 60_000, disableRedirects: true }],
  ]);
});

const outOfReach = Object.assign(new Error('failed to connect to x/10.0.0.1 (port 443)'), {
  code: 'SocketTimeoutException',
});
const unanswered = new Error('Failed to connect to x/10.0.0.1:443');

/**
 * Gives each call that went out in spite of it.
 * @param search seconds for which Android looks for the host; none where it knows the addresses
 */
function standInDeadSpot(
  seconds: number,
  addresses: number,
  failure: Error,
  search?: number,
): string[] {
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

interface DeadSpot {
  seconds: number;
  /** How many the host has. */
  addresses: number;
  failure: Error;
  end: 'arrives' | 'fails for good';
  search?: number;
}

test.each<DeadSpot>([
  { seconds: 20, addresses: 1, failure: outOfReach, end: 'arrives' },
  { seconds: 20, addresses: 1, failure: unanswered, end: 'arrives' },
  { seconds: 20, addresses: 1, failure: nameless, end: 'arrives' },
  { seconds: 44, addresses: 1, failure: outOfReach, end: 'arrives' },
  { seconds: 40, addresses: 2, failure: outOfReach, end: 'arrives' },
  // Too late for the ERP to answer before the user is told.
  { seconds: 50, addresses: 1, failure: outOfReach, end: 'fails for good' },
  { seconds: 80, addresses: 1, failure: outOfReach, end: 'fails for good' },
  { seconds: 80, addresses: 4, failure: outOfReach, end: 'fails for good' },
  { seconds: 78, addresses: 1, failure: nameless, end: 'fails for good', search: 40 },
])(
  'a call from a dead spot of $seconds s, to a host with $addresses addresses, $end',
  async ({ seconds, addresses, failure, end, search }) => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const sent = standInDeadSpot(seconds, addresses, failure, search);
    const client = defineClient({ base: 'https://x', auth: 'none', via: 'shared' });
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
  const sent = standInDeadSpot(16, 1, outOfReach);
  const client = defineClient({ base: 'https://x', auth: 'none', via: 'shared' });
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
    const client = defineClient({ base: 'https://x', auth: 'none', via: 'shared' });
    const { status } = await client.post(permit, '/', { isOnceOnly: true });
    expect(status).toBe(count ? 200 : 504);
    expect(byPage).toHaveBeenCalledTimes(count);
  },
);

test.each([
  ['android', 'what must arrive once', 1, { isOnceOnly: true }],
  ['android', 'all else', 0, {}],
  // An iPhone repeats no POST, and its own client reads answers in another way.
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
