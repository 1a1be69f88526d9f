import { expect, test } from 'vitest';
import { openingDate } from './opening-date';

test.each([
  ['05-12-2026 08:07:59', '05/12/2026 às 08:07'],
  ['05-12-2026', '05/12/2026'],
  [undefined, ''],
])('the opening time %s is shown as "%s"', (opened, shown) =>
  expect(openingDate(opened)).toBe(shown),
);
