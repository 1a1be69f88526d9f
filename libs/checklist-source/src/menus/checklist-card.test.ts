import { expect, test } from 'vitest';
import type { DailyState } from '../daily';
import { checklistCard } from './checklist-card';

// Only checklists in the state 'STARTING' are still to be finished. All others count as done.
test.each<{ states: DailyState[]; pending?: number; finished?: number; percent: number }>([
  { states: ['STARTING', 'REVISION'], pending: 1, finished: 1, percent: 50 },
  { states: ['STARTING', 'STARTING'], pending: 2, percent: 0 },
  { states: ['FINISHED'], finished: 1, percent: 100 },
  // The checklists could not be loaded.
  { states: [], percent: 0 },
])(
  'the home’s card for checklists with the states $states',
  ({ states, pending, finished, percent }) => {
    const card = checklistCard(states.map((state) => ({ state })));
    expect(card).toMatchObject({ pending, finished, percent });
  },
);
