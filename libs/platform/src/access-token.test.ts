import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type Received, serve } from '../testing/serve';
import { permit } from '../testing/with-permit';
import { bearerHeader, configureAccessToken } from './access-token';
import { clock } from './clock';
import { defineClient } from './define-client';
import { sendByFetch } from './http';

let token: string;
const refresh = vi.fn(async () => {
  token = 'new';
  return true;
});

beforeEach(() => {
  token = 'old';
  refresh.mockClear();
  configureAccessToken(() => token, refresh);
});

const expired = { status: 401, body: { error: { code: 'JWT_EXPIRED_TOKEN' } } };
const sentWith = ({ headers }: Received) => headers.authorization;
const wantsNewToken = (call: Received, refusal: object = expired) =>
  sentWith(call) === 'Bearer old' ? refusal : { body: '[1]' };

test.each([
  ['for an expired token', expired],
  ['for no reason given', { status: 401 }],
])(
  'a call refused %s is repeated with a refreshed token, by every kind of client',
  async (_, refusal) => {
    const { url, calls } = await serve((call) => wantsNewToken(call, refusal));
    const post = (via: 'shared' | 'older' | 'bare') => {
      token = 'old';
      return defineClient({ baseUrl: url, auth: 'bearer', via }).postQuery(permit, '/a', {
        body: { count: 2 },
      });
    };
    expect((await post('shared')).data).toEqual([1]);
    expect((await post('older')).data).toEqual([1]);
    expect((await post('bare')).data).toEqual([1]);
    token = 'old';
    expect((await sendByFetch({ method: 'get', url, headers: bearerHeader() })).data).toEqual([1]);
    expect(refresh).toHaveBeenCalledTimes(4);
    // Each of the four calls went out twice with the same body. The last one has none.
    expect(calls.map(({ body }) => body)).toEqual([...Array(6).fill('{"count":2}'), '', '']);
  },
);

test('a call that was given up while the token was refreshed is not sent again', async () => {
  const { url, calls } = await serve((call) => wantsNewToken(call));
  const controller = new AbortController();
  configureAccessToken(
    () => token,
    () => {
      controller.abort();
      return refresh();
    },
  );
  await expect(
    sendByFetch({ method: 'get', url, headers: bearerHeader(), signal: controller.signal }),
  ).rejects.toThrow();
  expect(calls).toHaveLength(1);
});

test('if another call has refreshed the token already, a late refusal doesn’t refresh it again', async () => {
  const { url } = await serve((call) => {
    token = 'new';
    return wantsNewToken(call);
  });
  expect(
    (await defineClient({ baseUrl: url, auth: 'bearer', via: 'shared' }).get(permit, '/')).status,
  ).toBe(200);
  expect(refresh).not.toHaveBeenCalled();
});

test.each([
  { what: 'that is refused again with a fresh token', answer: expired, refreshes: 1 },
  { what: 'made with a token of its own', answer: expired, options: { token: 'old' } },
  {
    what: 'to a service that refuses the user, and not the token,',
    answer: { status: 401 },
    settings: { refreshTokenOn: 'expired' as const },
  },
  { what: 'that the user has no right to make', answer: { status: 403 } },
])('a call $what stays refused', async ({ answer, settings, options, refreshes = 0 }) => {
  const { url, calls } = await serve(() => answer);
  const client = defineClient({ baseUrl: url, auth: 'bearer', via: 'shared', ...settings });
  expect((await client.get(permit, '/', options)).status).toBe(answer.status);
  expect(refresh).toHaveBeenCalledTimes(refreshes);
  expect(calls).toHaveLength(1 + refreshes);
});

test('if a service refuses a fresh token, too, its refusals refresh no token for three hours', async () => {
  onTestFinished(() => clock.set());
  let answer: object = { status: 401 };
  const { url } = await serve(() => answer);
  const countRefreshes = async (baseUrl: string) => {
    token = 'old';
    refresh.mockClear();
    const client = defineClient({ baseUrl, auth: 'bearer', via: 'shared' });
    expect((await client.get(permit, '/')).status).toBe(401);
    return refresh.mock.calls.length;
  };
  clock.set(new Date('2026-10-05T08:00:00Z'));
  expect(await countRefreshes(`${url}/stock`)).toBe(1);
  clock.set(new Date('2026-10-05T10:59:00Z'));
  expect(await countRefreshes(`${url}/stock`)).toBe(0);
  // Another service is asked for itself, and a token that has expired is always refreshed.
  expect(await countRefreshes(`${url}/prices`)).toBe(1);
  answer = expired;
  expect(await countRefreshes(`${url}/stock`)).toBe(1);
  answer = { status: 401 };
  clock.set(new Date('2026-10-05T14:01:00Z'));
  expect(await countRefreshes(`${url}/stock`)).toBe(1);
});

test('a refresh that nobody answers holds up the first call, but not those right after it', async () => {
  onTestFinished(() => clock.set());
  const { url } = await serve(() => expired);
  const client = defineClient({ baseUrl: url, auth: 'bearer', via: 'shared' });
  const pass = (seconds: number) => clock.set(new Date(clock.now().getTime() + seconds * 1000));
  const silent = async () => {
    pass(60);
    return false;
  };
  refresh.mockImplementationOnce(silent).mockImplementationOnce(silent);
  for (const { secondsLater, refreshes } of [
    { secondsLater: 0, refreshes: 1 },
    { secondsLater: 1, refreshes: 1 },
    { secondsLater: 10, refreshes: 2 },
  ]) {
    pass(secondsLater);
    expect((await client.get(permit, '/')).status).toBe(401);
    expect(refresh).toHaveBeenCalledTimes(refreshes);
  }
});
