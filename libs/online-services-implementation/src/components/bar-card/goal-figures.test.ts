import { expect, test } from 'vitest';
import {
  distanceToGoal,
  getProjectionLabel,
  isAboveGoal,
  titleByFilter,
  unitOf,
  writeGoal,
  writeIn,
} from './goal-figures';

const plain = (text: string) => text.replaceAll('\u00a0', ' ');

test.each([
  ['Venda Líq.', 'Venda Líquida', 'R$', 'R$ 1.234,60', 'R$ 1.234,60'],
  ['Massa De Margem', 'Massa De Margem', 'R$', 'R$ 1.234,60', 'R$ 1.234,60'],
  ['Margem', 'Margem', '%', '1234.60%', '1234.60%'],
  // The goal is cut, the bars are rounded.
  ['Clientes', 'Clientes', '', '1.234', '1.235'],
])('%s', (seeBy, title, unit, goal, bar) => {
  expect([titleByFilter(seeBy), unitOf(title)]).toEqual([title, unit]);
  expect(plain(writeGoal(title, 1234.6))).toBe(goal);
  expect(plain(writeIn[unitOf(title)](1234.6))).toBe(bar);
});

test.each([
  ['a projection above', 1000, 1200, '20.00%', true, true],
  ['below', 1000, 950, '-5.00%', false, false],
  ['on the goal', 1000, 1000, '0.00%', false, false],
  ['above by less than can be told', 1_000_000, 1_000_010, '0.00%', true, false],
  ['without a goal', 0, 500, undefined, undefined, false],
  ['without a projection', 1000, undefined, undefined, undefined, false],
])('%s', (_, goal, projection, text, isAbove, isGreen) => {
  expect(distanceToGoal('Venda Bruta', goal, projection)).toEqual(text && { text, isAbove });
  expect(isAboveGoal(goal, projection)).toBe(isGreen);
});

test('margins differ in points', () => {
  expect(distanceToGoal('Margem', 20, 21.5)).toEqual({ text: '1.50pp', isAbove: true });
  expect(getProjectionLabel(20, 15)).toEqual(['-25.00%', 'abaixo da meta']);
});
