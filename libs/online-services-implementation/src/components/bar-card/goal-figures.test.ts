import { expect, test } from 'vitest';
import {
  distanceToGoal,
  formatByUnit,
  formatGoal,
  isAboveGoal,
  titleByFilter,
  unitOf,
} from './goal-figures';

const plain = (text: string) => text.replaceAll('\u00a0', ' ');

test.each([
  ['Venda Líq.', { title: 'Venda Líquida', unit: 'R$', goal: 'R$ 1.234,60', bar: 'R$ 1.234,60' }],
  [
    'Massa De Margem',
    { title: 'Massa De Margem', unit: 'R$', goal: 'R$ 1.234,60', bar: 'R$ 1.234,60' },
  ],
  ['Margem', { title: 'Margem', unit: '%', goal: '1234.60%', bar: '1234.60%' }],
  // The goal is cut, the bars are rounded.
  ['Clientes', { title: 'Clientes', unit: '', goal: '1.234', bar: '1.235' }],
])('the figures of "%s" are written in its unit', (seeBy, { title, unit, goal, bar }) => {
  expect([titleByFilter(seeBy), unitOf(title)]).toEqual([title, unit]);
  expect(plain(formatGoal(title, 1234.6))).toBe(goal);
  expect(plain(formatByUnit[unitOf(title)](1234.6))).toBe(bar);
});

interface Ending {
  goal: number;
  projection?: number;
  text?: string;
  isAbove?: boolean;
  isGreen: boolean;
}

// The projection's bar is green (`isGreen`) if it is above the goal by 0.01 percent or more.
test.each<[string, Ending]>([
  [
    'a projection above',
    { goal: 1000, projection: 1200, text: '20.00%', isAbove: true, isGreen: true },
  ],
  ['below', { goal: 1000, projection: 950, text: '-5.00%', isAbove: false, isGreen: false }],
  ['on the goal', { goal: 1000, projection: 1000, text: '0.00%', isAbove: false, isGreen: false }],
  [
    'above by less than can be told',
    { goal: 1_000_000, projection: 1_000_010, text: '0.00%', isAbove: true, isGreen: false },
  ],
  ['without a goal', { goal: 0, projection: 500, isGreen: false }],
  ['without a projection', { goal: 1000, isGreen: false }],
])('the distance from the goal: %s', (_, { goal, projection, text, isAbove, isGreen }) => {
  expect(distanceToGoal('Venda Bruta', goal, projection)).toEqual(text && { text, isAbove });
  expect(isAboveGoal(goal, projection)).toBe(isGreen);
});

test('margins differ in points', () => {
  expect(distanceToGoal('Margem', 20, 21.5)).toEqual({ text: '1.50pp', isAbove: true });
});
