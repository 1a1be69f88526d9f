import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import HttpClient from './http-client';
import StorageClient from './storage-client';

const log = vi.spyOn(console, 'error').mockImplementation(() => {});
beforeEach(() => log.mockClear());

function playService(answer: () => Response) {
  const service = vi.fn(async (_url: string, _init: RequestInit) => answer());
  vi.stubGlobal('fetch', service);
  onTestFinished(() => void vi.unstubAllGlobals());
  return service;
}

const refusal = () => new Response('{"why":"gone"}', { status: 404 });
const noAnswer = () => {
  throw new Error('Failed to fetch');
};

const options = { headers: { apiKey: 'k' } };

test.each([
  ['GET', undefined, () => HttpClient.get('http://x/', options)],
  ['POST', '{"b":1}', () => HttpClient.post('http://x/', { b: 1 }, options)],
  ['PUT', '{"b":1}', () => HttpClient.put('http://x/', { b: 1 }, options)],
  ['PATCH', '{"b":1}', () => HttpClient.patch('http://x/', { b: 1 }, options)],
  ['DELETE', undefined, () => HttpClient.delete('http://x/', options)],
])('%s without the headers of the app gives a record', async (method, body, call) => {
  const service = playService(() => new Response('{"a":1}'));
  expect(await call()).toEqual({ status: 200, data: { a: 1 }, message: 'success' });
  const [, { signal: _, ...sent } = {}] = service.mock.lastCall ?? [];
  expect(sent).toEqual({
    method,
    body,
    headers: {
      'Access-Control-Allow-Origin': '*',
      'Content-Type': 'application/json',
      apiKey: 'k',
    },
  });
});

test.each([
  [200, () => HttpClient.get('http://x/', { timeout: 200 }), { status: null, data: [] }],
  [30_000, () => HttpClient.get('http://x/'), { status: null, data: [] }],
  [60_000, async () => ({ address: await StorageClient.getFileURL('a') }), { address: undefined }],
])('a call without an answer ends after %i ms', async (limit, call, outcome) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    return new Promise((_, reject) => {
      signal?.addEventListener('abort', () => reject(signal.reason));
    });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const ended = vi.fn();
  const result = call().finally(ended);
  await vi.advanceTimersByTimeAsync(limit - 1);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(await result).toMatchObject(outcome);
});

test.each([
  [() => StorageClient.upload({} as never), 'upload', {}, undefined],
  [
    () => StorageClient.getFileURL('a.png'),
    'download',
    { filename: 'a.png', expireMax: false },
    undefined,
  ],
  [() => StorageClient.getAllFileURL(['a.png']), 'download-list', { items: ['a.png'] }, []],
])('%o gives the body, and never an error in its place', async (call, path, body, otherwise) => {
  const service = playService(() => new Response('"the answer"'));
  expect(await call()).toBe('the answer');
  const [url, { headers, ...init } = {}] = service.mock.lastCall ?? [];
  expect(url).toMatch(new RegExp(`/v1/${path}$`));
  expect(init).toMatchObject({ method: 'POST', body: JSON.stringify(body) });
  expect(headers).toEqual({
    'Access-Control-Allow-Origin': '*',
    'Content-Type': 'application/json',
    Authorization: 'Bearer ',
  });

  playService(refusal);
  expect(await call()).toEqual(otherwise);
  expect(log.mock.lastCall).toEqual(['Request failed with status code 404', { why: 'gone' }]);
  playService(noAnswer);
  expect(await call()).toEqual(otherwise);
  expect(log.mock.lastCall).toEqual(['Failed to fetch', undefined]);
});

test('a file that could not be deleted raises', async () => {
  playService(() => new Response('true'));
  expect(await StorageClient.delete('a.png')).toBe(true);
  for (const failure of [refusal, noAnswer]) {
    playService(failure);
    await expect(StorageClient.delete('a.png')).rejects.toThrow();
  }
});
