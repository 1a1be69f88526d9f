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

test.each([
  ['get', 'delete'],
  ['post', 'put', 'patch'],
] as const)('%s and its like send their own headers and give a record', async (...methods) => {
  for (const method of methods) {
    const service = playService(() => new Response('{"a":1}'));
    const options = { headers: { apiKey: 'k' } };
    const result =
      method === 'get' || method === 'delete'
        ? HttpClient[method]('http://x/', options)
        : HttpClient[method]('http://x/', { b: 1 }, options);
    expect(await result).toEqual({ status: 200, data: { a: 1 }, message: 'success' });
    expect(service.mock.lastCall?.[1]).toMatchObject({
      method: method.toUpperCase(),
      headers: {
        'Access-Control-Allow-Origin': '*',
        'Content-Type': 'application/json',
        apiKey: 'k',
      },
    });
  }
});

test('a time-out is given in milliseconds and ends without a status', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    return new Promise((_, reject) => {
      signal?.addEventListener('abort', () => reject(signal.reason));
    });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const result = HttpClient.get('http://x/', { timeout: 200 });
  await vi.advanceTimersByTimeAsync(200);
  expect(await result).toMatchObject({ status: null, data: [] });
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
