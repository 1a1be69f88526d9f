import { expect, it } from 'vitest';
import { gapToGoal } from './gap-to-goal';

// The case, then the projection, its goal and how both are written, and last the text of the tag beside the goal.
it.each([
  ['above', [112, 100, 'currency'], { text: '12,00%', isAbove: true }],
  ['below', [950, 1000, 'decimal'], { text: '-5,00%', isAbove: false }],
  ['reached exactly', [100, 100, 'currency'], { text: '0,00%', isAbove: false }],
  [
    'percentages, which differ in points',
    [23.4, 22, 'percentage'],
    { text: '1,40pp', isAbove: true },
  ],
  ['no goal', [500, 0, 'currency'], undefined],
] as const)('%s', (_, [projection, goal, kind], expected) => {
  expect(gapToGoal(projection, goal, kind, 'pt-BR')).toEqual(expected);
});
