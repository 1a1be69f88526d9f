import { afterEach, expect, test, vi } from 'vitest';
import { defineClient } from './define-client';
import { HttpError } from './http';

const request = vi.hoisted(() => vi.fn());

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => true, getPlatform: () => 'android' },
  CapacitorHttp: { request },
}));

afterEach(() => request.mockReset());

const client = defineClient({ base: 'https://x', auth: 'none', via: 'native', timeout: 30 });

test.each([
  ['{"a":1}', { a: 1 }],
  [{ a: 1 }, { a: 1 }],
  ['', ''],
])('reads the body %j of the phone', async (data, expected) => {
  request.mockResolvedValue({ status: 200, headers: {}, data });
  expect((await client.get('/', { query: { a: 'b c' } })).data).toEqual(expected);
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
  ['no answer', new Error('Unable to resolve host'), undefined],
])('%s ends like any failed call', async (_, outcome, response) => {
  if (outcome instanceof Error) request.mockRejectedValue(outcome);
  else request.mockResolvedValue(outcome);
  const failure = await client.get('/').catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(HttpError);
  if (response) expect(failure).toMatchObject({ response });
  else expect(failure).toMatchObject({ response: undefined });
});
