import { afterEach, expect, test, vi } from 'vitest';
import { parseInWorker } from './parse-in-worker';

const records = Array.from({ length: 20_000 }, (_, id) => ({
  id,
  description: 'Vinho Tinto 750 ml',
}));
const body = new Blob([JSON.stringify(records)]);

/** A worker that never answers. */
class Reader {
  onerror?: () => void;
  terminate = vi.fn();
  postMessage() {}
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each([
  ['is missing', undefined],
  [
    'breaks',
    class extends Reader {
      override postMessage = () => this.onerror?.();
    },
  ],
])('where the worker %s, the page reads the answer itself', async (_, Worker) => {
  vi.stubGlobal('Worker', Worker);
  expect(await parseInWorker(body)).toEqual(records);
});

test('a worker that never answers is not waited for', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('Worker', Reader);
  const answer = parseInWorker(body);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await answer).toEqual(records);
});
