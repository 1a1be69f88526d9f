import { clock, HttpError } from '@mobile/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { AuthenticationClient } from './authentication-client';

const NOW = new Date('2026-05-20T12:00:00Z');
const after = (seconds: number) => new Date(NOW.getTime() + seconds * 1000);

const tokenOf = (payload: object) =>
  `h.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.s`;
const signOn = (access_token: string) =>
  AuthenticationClient.authenticate('google', { access_token, expires_in: 60, token_type: 'B' });
const answerWith = (status: number, body: object = {}) =>
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body), { status }));

afterEach(() => {
  clock.set();
  vi.unstubAllGlobals();
});

test.each([
  ['the token says', { exp: after(3600).getTime() / 1000 }, 3600],
  ['the service said, when the token is silent', {}, 60],
])('a session ends when %s', async (_, expiry, seconds) => {
  clock.set(NOW);
  answerWith(200);
  await signOn(tokenOf({ email: 'ana@x', unique_name: 'ANA', ...expiry }));
  expect(AuthenticationClient.getInfo()).toMatchObject({ email: 'ana@x', unique_name: 'ANA' });
  clock.set(after(seconds - 1));
  expect(AuthenticationClient.isAuthenticated()).toBe(true);
  clock.set(after(seconds));
  expect(AuthenticationClient.isAuthenticated()).toBe(false);
  await AuthenticationClient.signOut();
  expect(AuthenticationClient.getInfo()).toEqual({});
});

test.each([
  [404, { response: { status: 404 } }],
  [206, { response: { status: 206 }, data: { name: 'Ana' } }],
])('an answer %i is no session', async (status, failure) => {
  answerWith(status, { name: 'Ana' });
  const error = await signOn('t').catch((error: unknown) => error);
  expect(error).toBeInstanceOf(HttpError);
  expect(error).toMatchObject(failure);
  expect(AuthenticationClient.isAuthenticated()).toBe(false);
});
