import { beforeEach, expect, test, vi } from 'vitest';
import { AbortedError, abortHangingCalls, abortIfLineIsNeeded } from './hanging-calls';

const MINUTE = 60_000;

/** A call that ends only when it is given up. */
function hang() {
  const call = { hasEnded: false };
  const never = (signal: AbortSignal) =>
    new Promise((_, fail) => signal.addEventListener('abort', () => fail(new Error('aborted'))));
  abortIfLineIsNeeded(never).catch((error) => {
    call.hasEnded = error instanceof AbortedError;
  });
  return call;
}

const ended = async (calls: { hasEnded: boolean }[]) => {
  await vi.advanceTimersByTimeAsync(0);
  return calls.filter(({ hasEnded }) => hasEnded).length;
};

beforeEach(() => {
  vi.useFakeTimers();
  return () => {
    vi.advanceTimersByTime(MINUTE);
    abortHangingCalls();
    vi.useRealTimers();
  };
});

test('calls that hang for a minute are ended when no connection is free, the oldest first', async () => {
  const calls = Array.from({ length: 7 }, hang);
  expect(await ended(calls)).toBe(0);
  vi.advanceTimersByTime(MINUTE);
  hang();
  // There are six connections: beside the new call, five of the seven can go on.
  expect(await ended(calls)).toBe(2);
  expect(calls.slice(0, 2).every(({ hasEnded }) => hasEnded)).toBe(true);
});

test('an urgent call ends the calls that have hung for a minute, but no younger ones', async () => {
  const old = [hang(), hang()];
  vi.advanceTimersByTime(MINUTE);
  const young = [hang()];
  abortHangingCalls();
  expect([await ended(old), await ended(young)]).toEqual([2, 0]);
});
