import { expect, onTestFinished, vi } from 'vitest';

/** Makes a call that no service answers. It must give up after this many milliseconds, neither sooner nor later. */
export async function callUnanswered<Result>(
  call: () => Promise<Result>,
  limit: number,
): Promise<Result> {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    return new Promise((_, reject) => {
      signal?.addEventListener('abort', () => reject(signal.reason));
    });
  });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  const result = call();
  const ended = vi.fn();
  result.then(ended, ended);
  await vi.advanceTimersByTimeAsync(limit - 1);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalled();
  return result;
}
