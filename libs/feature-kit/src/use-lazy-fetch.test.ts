import { clock, emitRefreshDue } from '@mobile/platform';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type LazyFetchContext, useLazyFetch } from './use-lazy-fetch';

/** Stands in for React, with a page that is rendered once. */
vi.mock('react', () => ({
  useRef: (current: unknown) => ({ current }),
  useState: (make: () => unknown) => [make()],
  useEffect: (run: () => unknown) => void run(),
  useEffectEvent: (run: unknown) => run,
}));

const at = (time: string) => clock.set(new Date(`2026-03-${time}:00-03:00`));

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
  onTestFinished(() => {
    vi.useRealTimers();
    clock.set();
  });
});

test('results of an earlier visit are looked up again only when they are old', () => {
  at('02T18:00');
  const foundAt = clock.now().getTime();
  const run = vi.fn(async (_: LazyFetchContext, _store: string) => undefined);
  at('02T18:04');
  useLazyFetch(run).refreshWhenStale(foundAt, 'B031');
  expect(run).not.toHaveBeenCalled();
  at('03T07:00');
  useLazyFetch(run).refreshWhenStale(foundAt, 'B031');
  expect(run).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ isBackground: true }),
    'B031',
  );
});

test('a refresh that fails is tried again, ever more rarely, until it succeeds or is dropped', async () => {
  at('02T18:00');
  let isDown = true;
  const run = vi.fn(async () => {
    if (isDown) throw new Error('the line is dead');
  });
  const lookUp = useLazyFetch(run);
  lookUp.keepFresh();
  at('03T07:00');
  emitRefreshDue();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(run).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(3_600_000);
  // At once, and after 1, 3, 7, 15 and 31 minutes.
  expect(run).toHaveBeenCalledTimes(6);
  isDown = false;
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(run).toHaveBeenCalledTimes(7);

  isDown = true;
  at('04T07:00');
  emitRefreshDue();
  await vi.advanceTimersByTimeAsync(1000);
  lookUp.cancel();
  await vi.advanceTimersByTimeAsync(600_000);
  expect(run).toHaveBeenCalledTimes(8);
});
