import { expect, it } from 'vitest';
import { formatPercent } from './format-percent';

it.each([
  [0, '0%'],
  [33.33, '33%'],
  [66.67, '66%'],
  [99.99, '99%'],
  [100, '100%'],
  // This makes 57.99999999999999.
  [(29 / 50) * 100, '58%'],
  [Number.NaN, '0%'],
])('writes %d as %s', (progress, text) => {
  expect(formatPercent(progress)).toBe(text);
});
