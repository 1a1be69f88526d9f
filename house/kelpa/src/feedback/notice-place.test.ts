import { expect, test } from 'vitest';
import { reachAbove, reachBelow } from './notice-place';

const field = (top: number) => ({ top, bottom: top + 50 });

test.each([
  ['nobody types', 84, { seen: 844, height: 50 }, 84],
  ['the field is far from the notices', 84, { seen: 844, height: 50, field: field(200) }, 84],
  ['the notices would cover the field', 84, { seen: 508, height: 50, field: field(340) }, 168],
  [
    'they fit nowhere but over the docked buttons',
    84,
    { seen: 308, height: 110, field: field(100) },
    0,
  ],
  ['there is no room at all', 84, { seen: 200, height: 160, field: field(60) }, 84],
])('at the lower edge, when %s', (_, docked, room, reach) => {
  expect(reachBelow(docked, room)).toBe(reach);
});

test.each([
  ['nobody types', { seen: 844, height: 50 }, 0],
  ['the field is far from the notices', { seen: 844, height: 50, field: field(200) }, 0],
  ['the notices would cover the field', { seen: 508, height: 50, field: field(70) }, 120],
  ['there is no room below the field', { seen: 200, height: 120, field: field(70) }, 0],
])('at the upper edge, when %s', (_, room, reach) => {
  expect(reachAbove(room)).toBe(reach);
});
