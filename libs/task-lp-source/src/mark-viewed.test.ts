import { registerTaskCenterLists } from '@mobile/task-kind';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { IClearance } from './clearance';
import { markViewed } from './mark-viewed';

const opened = {
  store: 'B031',
  type: 'lp',
  sku: '12',
  hash: 'a',
  state: 'PENDING',
  internal_status: 'NOT_VIEWED',
} as IClearance;

const FINISHED = 'COMPLETED COMPLETED';

/**
 * Before the app marks a task as viewed, it asks the service for the task. The times are in milliseconds: until the
 * service answers, and until the mark reaches the service. `left` is the task's state and step in the end.
 */
const LINES = {
  'is marked as viewed on a good line': {
    answersAfter: 0,
    arrivesAfter: 0,
    left: 'PENDING VIEWED',
  },
  'stays finished if the service is slow to tell of it': {
    answersAfter: 8000,
    arrivesAfter: 0,
    left: FINISHED,
  },
  'stays finished if the mark is long on its way': {
    answersAfter: 0,
    arrivesAfter: 20_000,
    left: FINISHED,
  },
};

test.each(Object.entries(LINES))('a task that is opened %s', async (_, line) => {
  const { answersAfter, arrivesAfter, left } = line;
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  let kept = opened;
  vi.stubGlobal('fetch', async (url: string, { body, signal }: RequestInit) => {
    const isQuery = url.includes('query');
    await wait(isQuery ? answersAfter : arrivesAfter);
    signal?.throwIfAborted();
    if (!isQuery) kept = JSON.parse(String(body));
    return Response.json({ result: [kept] });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  // The app gets no news from the service, so its list still has the task as it was.
  const lists = {
    find: () => opened,
    findNewerCopy: () => undefined,
    put: () => {},
    refresh: () => {},
  };
  onTestFinished(registerTaskCenterLists(lists));

  markViewed(opened);
  await vi.advanceTimersByTimeAsync(4000);
  // On a slow line, a colleague finishes the task meanwhile.
  const isSlow = answersAfter + arrivesAfter > 0;
  if (isSlow) kept = { ...kept, state: 'COMPLETED', internal_status: 'COMPLETED' };
  await vi.advanceTimersByTimeAsync(60_000);
  expect(`${kept.state} ${kept.internal_status}`).toBe(left);
});
