import { HttpError } from '@mobile/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { preferences } from '../../../libs/platform/testing/preferences';
import { AuthenticationClient } from './authentication-client';

const tokenOf = (payload: object) =>
  `h.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.s`;
const signOn = (access_token: string) =>
  AuthenticationClient.authenticate('google', { access_token, expires_in: 60, token_type: 'B' });
const answerWith = (status: number, body: object = {}) =>
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body), { status }));

afterEach(() => vi.unstubAllGlobals());

test('a session outlives the token that opened it, until the user signs out', async () => {
  answerWith(200);
  // The token has ended long ago: `exp` is one second after the beginning of 1970.
  const token = tokenOf({ email: 'ana@x', unique_name: 'ANA', exp: 1 });
  await signOn(token);
  expect(AuthenticationClient.getInfo()).toEqual({ email: 'ana@x', unique_name: 'ANA' });
  expect(await preferences.get('@session')).not.toContain(token);
  expect(AuthenticationClient.isAuthenticated()).toBe(true);
  await AuthenticationClient.signOut();
  expect(AuthenticationClient.isAuthenticated()).toBe(false);
  expect(AuthenticationClient.getInfo()).toEqual({});
});

test.each([
  [404, { response: { status: 404 } }],
  [206, { response: { status: 206 }, data: { name: 'Ana' } }],
])('an answer with status %i opens no session', async (status, failure) => {
  answerWith(status, { name: 'Ana' });
  const error = await signOn('t').catch((error: unknown) => error);
  expect(error).toBeInstanceOf(HttpError);
  expect(error).toMatchObject(failure);
  expect(AuthenticationClient.isAuthenticated()).toBe(false);
});
