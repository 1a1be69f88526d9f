import { joinLiveLists } from '@mobile/task-kind';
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

test.each([
  ['is marked as viewed on a good line', 0, 0, 'PENDING VIEWED'],
  ['stays finished where the service is slow to tell of it', 8000, 0, 'COMPLETED COMPLETED'],
  ['stays finished where the line breaks before the mark', 0, 20_000, 'COMPLETED COMPLETED'],
])('a task that a colleague looks at %s', async (_, answersAfter, arrivesAfter, left) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  let kept = opened;
  vi.stubGlobal('fetch', async (url: string, { body, signal }: RequestInit) => {
    const isQuestion = url.includes('query');
    await wait(isQuestion ? answersAfter : arrivesAfter);
    signal?.throwIfAborted();
    if (!isQuestion) kept = JSON.parse(String(body));
    return Response.json({ result: [kept] });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  // Nobody has noticed yet that the line is dead which tells of changes.
  const lists = { find: () => opened, findNews: () => undefined, put: () => {}, refresh: () => {} };
  onTestFinished(joinLiveLists(lists));

  markViewed(opened);
  await vi.advanceTimersByTimeAsync(4000);
  const isFinished = answersAfter + arrivesAfter > 0;
  if (isFinished) kept = { ...kept, state: 'COMPLETED', internal_status: 'COMPLETED' };
  await vi.advanceTimersByTimeAsync(60_000);
  expect(`${kept.state} ${kept.internal_status}`).toBe(left);
});
