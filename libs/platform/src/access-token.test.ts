import { beforeEach, expect, test, vi } from 'vitest';
import { type Received, serve } from '../testing/serve';
import { bearer, readAccessTokenWith } from './access-token';
import { defineClient } from './define-client';
import { sendRequest } from './http';

let token: string;
const renew = vi.fn(async () => {
  token = 'new';
  return true;
});

beforeEach(() => {
  token = 'old';
  renew.mockClear();
  readAccessTokenWith(() => token, renew);
});

const expired = { status: 401, body: { error: { code: 'JWT_EXPIRED_TOKEN' } } };
const sentWith = ({ headers }: Received) => headers.authorization;
const wantsNewToken = (call: Received) =>
  sentWith(call) === 'Bearer old' ? expired : { body: '[1]' };

test('a call refused for an expired token is repeated with a renewed one, whatever its way', async () => {
  const { url, calls } = await serve(wantsNewToken);
  const post = (via: 'shared' | 'older' | 'bare') => {
    token = 'old';
    return defineClient({ base: url, auth: 'bearer', via }).post('/a', { body: { count: 2 } });
  };
  expect((await post('shared')).data).toEqual([1]);
  expect((await post('older')).data).toEqual([1]);
  expect((await post('bare')).data).toEqual([1]);
  token = 'old';
  expect((await sendRequest({ method: 'get', url, headers: bearer() })).data).toEqual([1]);
  expect(renew).toHaveBeenCalledTimes(4);
  expect(calls.map(({ body }) => body)).toEqual([...Array(6).fill('{"count":2}'), '', '']);
});

test('a refusal that comes after another call had the token renewed asks for no second one', async () => {
  const { url } = await serve((call) => {
    token = 'new';
    return wantsNewToken(call);
  });
  expect((await defineClient({ base: url, auth: 'bearer', via: 'shared' }).get('/')).status).toBe(
    200,
  );
  expect(renew).not.toHaveBeenCalled();
});

test.each([
  ['refused for another reason', { status: 401 }, {}, 0],
  ['refused again', expired, {}, 1],
  ['made with a token of its own', expired, { token: 'old' }, 0],
])('a call %s stays refused', async (_, answer, options, renewals) => {
  const { url, calls } = await serve(() => answer);
  const result = await defineClient({ base: url, auth: 'bearer', via: 'shared' }).get('/', options);
  expect(result.status).toBe(401);
  expect(renew).toHaveBeenCalledTimes(renewals);
  expect(calls).toHaveLength(1 + renewals);
});
