import { afterEach, expect, test, vi } from 'vitest';
import { permit } from '../testing/with-permit';
import { defineClient } from './define-client';
import { HttpError } from './http';

const request = vi.hoisted(() => vi.fn());
const phone = vi.hoisted(() => ({ platform: 'android' }));

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => true, getPlatform: () => phone.platform },
  CapacitorHttp: { request },
}));

afterEach(() => request.mockReset());

const client = defineClient({
  baseUrl: 'https://x',
  auth: 'none',
  via: 'native',
  timeoutSeconds: 30,
});

const json = { 'Content-Type': 'application/json; charset=utf-8' };
/** What an iPhone gives in place of a body that it can't read. It gives the same for an empty body. */
const unreadable = 'Os dados não puderam ser lidos porque não estão no formato correto.';

type Reading = [what: string, headers: object, sent: unknown, read: unknown];

test.each<Reading>([
  ['a text that holds JSON', {}, '{"a":1}', { a: 1 }],
  ['a body that the phone has read', json, { a: 1 }, { a: 1 }],
  ['a number that was sent as a text', json, '0012', '0012'],
  ['a sentence', json, 'Erro: motorista bloqueado', 'Erro: motorista bloqueado'],
  ['nothing', json, '', ''],
  ['nothing, as an iPhone puts it', { 'content-type': 'application/json' }, unreadable, ''],
  ['nothing, of a told length', { ...json, 'Content-Length': '0' }, unreadable, ''],
])('reads %s', async (_, headers, data, expected) => {
  request.mockResolvedValue({ status: 200, headers, data });
  expect((await client.get(permit, '/', { query: { a: 'b c' } })).data).toEqual(expected);
  expect(request.mock.lastCall?.[0]).toMatchObject({
    url: 'https://x/?a=b%20c',
    readTimeout: 30000,
  });
});

test.each([
  [
    'a refusal',
    { status: 400, headers: {}, data: '{"message":"no"}' },
    { data: { message: 'no' } },
  ],
  ['a page in place of JSON', { status: 200, headers: {}, data: '<html>' }, { data: '<html>' }],
  ['a list that broke off', { status: 200, headers: json, data: '[{"a":' }, { data: '[{"a":' }],
  [
    'a list that broke off, as an iPhone puts it',
    { status: 200, headers: { ...json, 'Content-Length': '6' }, data: unreadable },
    { data: unreadable },
  ],
  ['no answer', new Error('Unable to resolve host'), undefined],
])('%s ends like any failed call', async (_, outcome, response) => {
  if (outcome instanceof Error) request.mockRejectedValue(outcome);
  else request.mockResolvedValue(outcome);
  const failure = await client.get(permit, '/').catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(HttpError);
  if (response) expect(failure).toMatchObject({ response });
  else expect(failure).toMatchObject({ response: undefined });
});

test.each([
  ['android', 'close', 15_000],
  // An iPhone applies this limit to the whole call.
  ['ios', undefined, 30_000],
])(
  'on %s a call has the header "Connection: %s", and %i ms to connect',
  async (platform, Connection, limit) => {
    phone.platform = platform;
    request.mockResolvedValue({ status: 200, headers: {}, data: '[]' });
    await client.get(permit, '/');
    const { headers, connectTimeout } = request.mock.lastCall?.[0] ?? {};
    expect([headers.Connection, connectTimeout]).toEqual([Connection, limit]);
  },
);
