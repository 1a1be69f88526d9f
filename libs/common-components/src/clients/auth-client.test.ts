import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { playServices } from '../../testing/play-services';
import AuthClient from './auth-client';
import SettingsClient from './settings-client';

const showError = vi.hoisted(() => vi.fn());
vi.mock('@team_tovi/kelpa', () => ({ Api: { snackbar: { error: showError } } }));

const NOW = new Date('2026-05-20T12:00:00Z');
const HOURS = 3600;

const tokenOf = (payload: object) =>
  `h.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.s`;
const tokenAged = (seconds: number) => tokenOf({ iat: NOW.getTime() / 1000 - seconds });
const expired = { status: 401, body: { error: { code: 'JWT_EXPIRED_TOKEN' } } };
const newPair = { body: { accessToken: 'access2', refreshToken: 'refresh2' } };

const held = () => [AuthClient.get('ACCESS_TOKEN'), AuthClient.get('REFRESH_TOKEN')];
const signIn = (ACCESS_TOKEN: string) =>
  AuthClient.setState({ ACCESS_TOKEN, REFRESH_TOKEN: 'refresh1' });

beforeEach(async () => {
  await AuthClient.ready;
  await preferences.remove('@auth');
  clock.set(NOW);
  signIn(tokenAged(0));
  showError.mockClear();
});
afterEach(() => clock.set());

test('a sign-in keeps its pair of tokens; a refused sign-in drops the pair of an earlier one', async () => {
  const answers = [newPair, { body: '<html>' }];
  const calls = playServices(() => answers.shift() ?? {});
  expect(await AuthClient.login('identity')).toBe(true);
  expect(calls[0]?.headers.Authorization).toBe('Bearer identity');
  expect(held()).toEqual(['access2', 'refresh2']);
  expect(await AuthClient.login('identity')).toBe(false);
  expect(held()).toEqual([null, null]);
});

// The second column is the status that the caller gets. 504 means that the service itself has not answered.
type Refresh = [ends: string, status: number, held: (string | null)[], answer: object];

test.each<Refresh>([
  ['is answered', 200, ['access2', 'refresh2'], newPair],
  ['is refused since its token has expired', 401, [null, null], expired],
  ['is refused for another reason', 401, ['old', 'refresh1'], { status: 401 }],
  ['fails', 500, ['old', 'refresh1'], { status: 500 }],
  ['is answered by a hotspot', 504, ['old', 'refresh1'], { body: '<html>' }],
])('a refresh that %s gives %i, and leaves the tokens %j', async (_, status, pair, answer) => {
  signIn('old');
  const calls = playServices(() => answer);
  const [first, second] = [AuthClient.refresh(), AuthClient.refresh()];
  expect([await first, await second]).toEqual([status, status]);
  expect(calls).toHaveLength(1);
  expect(held()).toEqual(pair);
});

test('the late answer to a sign-in changes nothing for a sign-in that was begun after it', async () => {
  // Taken from the end: the second sign-in is answered first.
  const answers = [expired, newPair];
  let endFirst = (_: unknown) => {};
  const hanging = new Promise((end) => {
    endFirst = end;
  });
  playServices(async ({ headers }) => {
    if (headers.Authorization === 'Bearer first') await hanging;
    return answers.pop() ?? {};
  });
  const first = AuthClient.login('first');
  expect(await AuthClient.login('second')).toBe(true);
  endFirst(undefined);
  expect(await first).toBe(false);
  expect(held()).toEqual(['access2', 'refresh2']);
});

test('on a full device the user works on with the new pair', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const write = vi.spyOn(preferences, 'set').mockRejectedValue(new Error('Disk is full'));
  playServices(() => newPair);
  expect(await AuthClient.refresh()).toBe(200);
  expect(held()).toEqual(['access2', 'refresh2']);
  write.mockRestore();
  log.mockRestore();
});

test('a refresh that ends after the logout signs nobody in again', async () => {
  playServices(async () => {
    await AuthClient.logout();
    return newPair;
  });
  await AuthClient.refresh();
  expect(held()).toEqual([null, null]);
});

test.each([
  ['is one second short of three hours old', false, tokenAged(3 * HOURS - 1)],
  ['is three hours old', true, tokenAged(3 * HOURS)],
  ['is missing', false, ''],
  ['can’t be read', false, 'a.b.c'],
])('when the token %s, the pair is refreshed: %s', async (_, due, token) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  signIn(token);
  const calls = playServices(() => newPair);
  expect(await AuthClient.refreshOrNot()).toBe(due);
  expect(calls).toHaveLength(due ? 1 : 0);
});

test('a phone whose clock is three hours ahead has its token refreshed once, and then in its time', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  signIn(tokenAged(3 * HOURS));
  const calls = playServices(() => ({
    body: { accessToken: tokenAged(3 * HOURS), refreshToken: 'refresh2' },
  }));
  const laterBy = (hours: number) => clock.set(new Date(NOW.getTime() + hours * HOURS * 1000));
  // The token is refreshed at once and after three hours: two calls.
  for (const hours of [0, 1, 2.9, 3, 4]) {
    laterBy(hours);
    await AuthClient.refreshOrNot();
  }
  expect(calls).toHaveLength(2);
});

test.each([
  ['a.b', undefined],
  ['a.b.c.d', undefined],
  ['a.!.c', undefined],
  [tokenOf({ email: 'joão@ç' }), { payload: { email: 'joão@ç' } }],
])('reads the token %s', (token, decoded) => {
  expect(AuthClient.decodeWithoutValidate(token)).toEqual(decoded);
});

test('a failed check of the version asks nobody to update', async () => {
  const answers = [{ body: { isUpdated: false } }, { status: 500 }];
  const calls = playServices(() => answers.shift() ?? {});
  expect(await AuthClient.checkVersion('2.40.6')).toBe(false);
  expect(await AuthClient.checkVersion('2.40.6')).toBe(true);
  expect(calls[0]?.path).toBe('/auth/v2/auth/version/2.40.6');
});

test('the ping carries no token, and its time is measured even if it fails', async () => {
  const calls = playServices(() => ({ status: 500 }));
  expect(await AuthClient.measureRTT()).toBeGreaterThanOrEqual(0);
  expect(calls[0]).toMatchObject({ method: 'HEAD', path: '/auth/ping' });
  expect(calls[0]?.headers).not.toHaveProperty('Authorization');
});

test.each([
  ['is refused', true, () => ({ status: 500 })],
  ['is answered by a hotspot', false, () => ({ body: '<html>' })],
  [
    'gets no answer',
    false,
    () => {
      throw new Error('Failed to fetch');
    },
  ],
])('a ping that %s has reached the service: %s', async (_, isAnswered, answer) => {
  playServices(answer);
  expect(await AuthClient.ping()).toMatchObject({ isAnswered });
});

test('a phone that slept during the ping does not take its line for a bad one', async () => {
  playServices(() => ({}));
  vi.spyOn(performance, 'now').mockReturnValueOnce(0).mockReturnValueOnce(3_600_000);
  // The phone slept for an hour. A ping counts as no longer than its time-out.
  expect(await AuthClient.measureRTT()).toBe(5000);
});

test('the user of a token has all fields, also when the token has none', () => {
  const info = AuthClient.getInfo({
    payload: { iat: 0, email: '', meta_data: { user: { name: 'Ana', ad: 'ANA', email: 'a@b' } } },
  });
  expect(info).toMatchObject({ cn: 'Ana', sAMAccountName: 'ANA', mail: 'a@b', title: '' });
  expect(Object.values(AuthClient.getInfo({ payload: { iat: 0, email: '' } }))).toEqual(
    Array(9).fill(''),
  );
});

/** The rights as the service tells them, and as the stored token does. */
const fromService = { payload: {}, permissions: [] };
const fromToken = { payload: { iat: NOW.getTime() / 1000 }, permissions: [], isFromToken: true };
const freshPair = { body: { accessToken: tokenAged(0), refreshToken: 'refresh2' } };

interface RightsCheck {
  when: string;
  /** What the service answers to one call after the other. */
  answers: object[];
  /** Nothing when the session is over. */
  rights?: object;
}

test.each<RightsCheck>([
  { when: 'the service answers', answers: [{ body: fromService }], rights: fromService },
  { when: 'the service fails', answers: [{ status: 500 }], rights: fromToken },
  { when: 'a hotspot answers', answers: [{ body: '<html>' }], rights: fromToken },
  { when: 'the service refuses the token', answers: [{ status: 401 }] },
  {
    when: 'the token has expired and is refreshed',
    answers: [expired, newPair, { body: fromService }],
    rights: fromService,
  },
  {
    when: 'the service fails once the token is refreshed',
    answers: [expired, freshPair, { status: 500 }],
    rights: fromToken,
  },
  {
    when: 'the service refuses the refreshed token, too',
    answers: [expired, freshPair, { status: 401 }],
  },
  { when: 'the whole pair has expired', answers: [expired, expired] },
  {
    when: 'the token has expired, and its refresh fails',
    answers: [expired, { status: 500 }],
    rights: fromToken,
  },
])('the rights of the user when $when', async ({ answers, rights }) => {
  const left = [...answers];
  const calls = playServices(() => left.shift() ?? {});
  const isConnected = true;
  const answer = await AuthClient.permission(
    undefined,
    undefined,
    'web - 1',
    undefined,
    isConnected,
  );
  expect(answer).toEqual(rights);
  expect(showError).not.toHaveBeenCalled();
  expect(calls).toHaveLength(answers.length);
});

test('the permission request tells store, version, ping times, connection and device', async () => {
  await SettingsClient.set('RTT', [10, 20]);
  const calls = playServices(() => ({ body: fromService }));
  const store = { id: 'B1', Nome: 'Loja' };
  const isConnected = true;
  await AuthClient.permission('given', store, 'web - 1', 'push', isConnected);
  expect(calls[0]?.headers.Authorization).toBe('Bearer given');
  expect(calls[0]?.body).toEqual({
    selectedStore: store,
    version: 'web - 1',
    deviceToken: 'push',
    rtt: [10, 20],
    connectionType: 'wifi',
    deviceDetail: { model: 'Test', platform: 'web' },
  });
});

test('without a connection the stored token answers, and nothing is sent', async () => {
  const calls = playServices(() => ({}));
  const isConnected = false;
  const getPermission = () =>
    AuthClient.permission('given', undefined, 'web - 1', undefined, isConnected);
  expect(await getPermission()).toEqual(fromToken);
  signIn('a.b.c');
  expect(await getPermission()).toBeUndefined();
  expect(showError).toHaveBeenCalledExactlyOnceWith({
    text: 'Erro ao verificar permissões',
    closable: true,
  });
  expect(calls).toHaveLength(0);
});
