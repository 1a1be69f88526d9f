import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { callUnanswered } from '../../platform/testing/call-unanswered';
import { withPermit } from '../../platform/testing/with-permit';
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
  {
    path: 'upload',
    call: () => withPermit(StorageClient).upload({} as never),
    body: {},
    afterFailure: undefined,
  },
  {
    path: 'download',
    call: () => withPermit(StorageClient).getFileURL('a.png'),
    body: { filename: 'a.png', expireMax: false },
    afterFailure: undefined,
  },
  {
    path: 'download-list',
    call: () => withPermit(StorageClient).getAllFileURL(['a.png']),
    body: { items: ['a.png'] },
    afterFailure: [],
  },
])('a call to "$path" gives what the service answers, but not its errors', async (expected) => {
  const { path, call, body, afterFailure } = expected;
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
  expect(await call()).toEqual(afterFailure);
  expect(log.mock.lastCall).toEqual(['Request failed with status code 404', { why: 'gone' }]);
  playService(noAnswer);
  expect(await call()).toEqual(afterFailure);
  expect(log.mock.lastCall).toEqual(['Failed to fetch', undefined]);
});

test('a call without an answer ends after a minute', async () => {
  expect(
    await callUnanswered(() => withPermit(StorageClient).getFileURL('a'), 60_000),
  ).toBeUndefined();
});

test('a failed deletion throws', async () => {
  playService(() => new Response('true'));
  expect(await withPermit(StorageClient).delete('a.png')).toBe(true);
  for (const failure of [refusal, noAnswer]) {
    playService(failure);
    await expect(withPermit(StorageClient).delete('a.png')).rejects.toThrow();
  }
});
