import { expect, test } from 'vitest';
import { getBottomOffset, getTopOffset } from './notice-position';

/** The height of the buttons that are docked at the lower edge, in px. */
const DOCKED = 84;
const field = (top: number) => ({ top, bottom: top + 50 });

// The last value is how far above the lower edge the notices stand: on the docked buttons, on the field, or on nothing.
test.each([
  ['nobody types', { visibleHeight: 844, height: 50 }, DOCKED],
  [
    'the field is far from the notices',
    { visibleHeight: 844, height: 50, field: field(200) },
    DOCKED,
  ],
  [
    'the notices would cover the field',
    { visibleHeight: 508, height: 50, field: field(340) },
    508 - 340,
  ],
  [
    'the notices fit nowhere but over the docked buttons',
    { visibleHeight: 308, height: 110, field: field(100) },
    0,
  ],
  ['there is no room at all', { visibleHeight: 200, height: 160, field: field(60) }, DOCKED],
])('at the lower edge, when %s', (_, space, offset) => {
  expect(getBottomOffset(DOCKED, space)).toBe(offset);
});

// The last value is where the notices begin, from the upper edge: below the field, or 0 for their usual place.
test.each([
  ['nobody types', { visibleHeight: 844, height: 50 }, 0],
  ['the field is far from the notices', { visibleHeight: 844, height: 50, field: field(200) }, 0],
  [
    'the notices would cover the field',
    { visibleHeight: 508, height: 50, field: field(70) },
    70 + 50,
  ],
  ['there is no room below the field', { visibleHeight: 200, height: 120, field: field(70) }, 0],
])('at the upper edge, when %s', (_, space, offset) => {
  expect(getTopOffset(space)).toBe(offset);
});
