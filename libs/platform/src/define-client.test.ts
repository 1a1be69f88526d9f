import { expect, onTestFinished, test, vi } from 'vitest';
import { serve } from '../testing/serve';
import { permit } from '../testing/with-permit';
import { configureAccessToken } from './access-token';
import { defineClient } from './define-client';
import { HttpError, path } from './http';

test.each([
  ['bearer', { authorization: 'Bearer now' }],
  ['apiKey', { apikey: 'key' }],
  ['both', { authorization: 'Bearer now', apikey: 'key' }],
  ['none', {}],
] as const)('auth "%s" sends its own headers only', async (auth, expected) => {
  const { url, calls } = await serve(() => ({}));
  const client = defineClient({ baseUrl: url, auth, apiKey: 'key', via: 'bare' });
  configureAccessToken(() => 'now');
  await client.get(permit, '/');
  const { authorization, apikey } = calls[0]?.headers ?? {};
  expect({ authorization, apikey }).toEqual({
    authorization: undefined,
    apikey: undefined,
    ...expected,
  });
});

test('a bare client throws an error after a refusal, and also if no answer comes', async () => {
  const { url, close } = await serve(() => ({ status: 404, body: { why: 'gone' } }));
  const client = defineClient({ baseUrl: url, auth: 'none', via: 'bare' });
  const refused = await client.get(permit, '/').catch((error: unknown) => error);
  expect(refused).toBeInstanceOf(HttpError);
  expect(refused).toMatchObject({ response: { status: 404, data: { why: 'gone' } } });
  close();
  const unanswered = await client.get(permit, '/').catch((error: unknown) => error);
  expect(unanswered).toBeInstanceOf(HttpError);
  expect(unanswered).toMatchObject({ response: undefined });
});

test('a file comes as bytes, but the reason of a refusal can still be read', async () => {
  const { url } = await serve((call) =>
    call.url === '/file' ? { body: '%PDF' } : { status: 401, body: { error: { code: 'X' } } },
  );
  const client = defineClient({ baseUrl: url, auth: 'none', via: 'shared' });
  const { data } = await client.get(permit, '/file', { isBinary: true });
  expect(await data.text()).toBe('%PDF');
  const refused = await client.get(permit, '/', { isBinary: true });
  expect(refused.response?.data).toEqual({ error: { code: 'X' } });
});

const signIn = '<!DOCTYPE html><html>Entrar';

type FileAnswer = [what: string, status: number, type: string | undefined, body: string];

// A sign-in page in place of the file counts as no answer (504). But some files are written as web pages.
test.each<FileAnswer>([
  ['a sign-in page', 504, 'text/html; charset=utf-8', signIn],
  ['a sign-in page without a content type', 504, undefined, signIn],
  ['a mail that was stored as a web page', 200, 'application/octet-stream', signIn],
  ['a table that begins with a comment', 200, 'text/html', '<!-- 2026 --><table>'],
])('when a file is asked for, %s has the status %i', async (_, status, type, body) => {
  const { url } = await serve(() => ({ type, body }));
  const client = defineClient({ baseUrl: url, auth: 'none', via: 'shared' });
  expect((await client.get(permit, '/file', { isBinary: true })).status).toBe(status);
});

test('a slow file may take its time as long as it keeps arriving', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let send: (text: string) => void = () => {};
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    const body = new ReadableStream({
      start(pieces) {
        send = (text) => pieces.enqueue(new TextEncoder().encode(text));
        signal?.addEventListener('abort', () => pieces.error(new Error('aborted')));
      },
    });
    return new Response(body);
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const client = defineClient({
    baseUrl: 'http://x',
    auth: 'none',
    via: 'bare',
    timeoutSeconds: 60,
  });
  const end = vi.fn();
  for (const options of [{ isBinary: true }, { isFile: true }]) {
    const file = client.get(permit, '/file', options).catch(end);
    for (const piece of ['[1,', '2,', '3,']) {
      await vi.advanceTimersByTimeAsync(50_000);
      send(piece);
    }
    await vi.advanceTimersByTimeAsync(50_000);
    expect(end).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(20_000);
    await file;
    expect(end.mock.calls[0]?.[0]).toMatchObject({ timedOut: true });
    end.mockClear();
  }
});

test('a value in an address can change neither its path nor its query', () => {
  expect(path`/find/${'a/b?c=d#e'}/${undefined}`).toBe('/find/a%2Fb%3Fc%3Dd%23e/');
  expect(new URL(path`/find/${'..'}`, 'http://x').pathname).toMatch(/^\/find\/./);
});

test.each([
  ['shared', true],
  ['versionless', false],
] as const)(
  'a client via "%s" names the phone’s system to the service, and also the app’s version: %s',
  async (via, tellsVersion) => {
    const { url, calls } = await serve(() => ({}));
    await defineClient({ baseUrl: url, auth: 'none', via }).get(permit, '/');
    const { os, appversion } = calls[0]?.headers ?? {};
    expect([os, appversion !== undefined]).toEqual(['web', tellsVersion]);
  },
);
