import { expect, test } from 'vitest';
import type { DailyState } from '../daily';
import { checklistCard } from './checklist-card';

test.each<
  [DailyState[], pending: number | undefined, finished: number | undefined, percent: number]
>([
  [['STARTING', 'REVISION'], 1, 1, 50],
  [['STARTING', 'STARTING'], 2, undefined, 0],
  [['FINISHED'], undefined, 1, 100],
  // They could not be loaded.
  [[], undefined, undefined, 0],
])('%j', (states, pending, finished, percent) => {
  const card = checklistCard(states.map((state) => ({ state })));
  expect(card).toMatchObject({ pending, finished, percent });
});
