import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { callUnanswered } from '../../platform/testing/call-unanswered';
import { to } from '../../platform/testing/to';
import { StorageClient } from '.';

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
  [() => to(StorageClient).upload({} as never), 'upload', {}, undefined],
  [
    () => to(StorageClient).getFileURL('a.png'),
    'download',
    { filename: 'a.png', expireMax: false },
    undefined,
  ],
  [() => to(StorageClient).getAllFileURL(['a.png']), 'download-list', { items: ['a.png'] }, []],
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

test('an address that nobody gives is given up after a minute', async () => {
  expect(await callUnanswered(() => to(StorageClient).getFileURL('a'), 60_000)).toBeUndefined();
});

test('a file that could not be deleted raises', async () => {
  playService(() => new Response('true'));
  expect(await to(StorageClient).delete('a.png')).toBe(true);
  for (const failure of [refusal, noAnswer]) {
    playService(failure);
    await expect(to(StorageClient).delete('a.png')).rejects.toThrow();
  }
});
