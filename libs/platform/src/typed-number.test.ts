import { expect, test } from 'vitest';
import {
  type NumberKind,
  normalizeNumberText,
  PIECES,
  PRICE,
  parseTypedNumber,
  typeNumber,
  WEIGHT,
} from './typed-number';

const KINDS = { PIECES, WEIGHT, PRICE };

/** Presses the keys one by one. "<" takes the last letter away again. */
const press = (keys: string, kind: NumberKind, before = '') =>
  [...keys].reduce(
    (text, key) => typeNumber(key === '<' ? text.slice(0, -1) : text + key, text, kind),
    before,
  );

// A key that the field doesn't take changes nothing. A field for pieces takes a comma, but no digits after it: without
// the comma, "3,7" would become 37.
test.each<[keyof typeof KINDS, string, string, string]>([
  ['PIECES', '3,7', '3,', '3'],
  ['PIECES', '12,0', '12,', '12'],
  ['PIECES', '3,7<4', '34', '34'],
  ['PIECES', '12.5', '12.5', '12'],
  ['PIECES', '1.200', '1.200', '1200'],
  ['PIECES', '1.2000', '1.200', '1200'],
  ['PIECES', '1.299<', '129', '129'],
  ['PIECES', '1.299<<', '12', '12'],
  ['PIECES', '1.200<5', '1205', '1205'],
  ['PIECES', '0.500', '0.50', '0'],
  ['PIECES', '007', '7', '7'],
  ['PIECES', '1234567', '12345', '12345'],
  ['PIECES', ',5', '0,', '0'],
  ['PIECES', '7a', '7', '7'],
  ['WEIGHT', ',5', '0,5', '0,5'],
  ['WEIGHT', '0,350', '0,350', '0,350'],
  ['WEIGHT', '1.500', '1,500', '1,500'],
  ['WEIGHT', '2,', '2,', '2'],
  ['WEIGHT', '1,2,', '1,2', '1,2'],
  ['WEIGHT', '1,2345', '1,234', '1,234'],
  ['WEIGHT', '123456,7', '12345,7', '12345,7'],
  ['PRICE', ',99', '0,99', '0,99'],
  ['PRICE', '.99', '0.99', '0,99'],
  ['PRICE', '0,050', '0,05', '0,05'],
  ['PRICE', '12,345', '12,34', '12,34'],
  ['PRICE', '4.99', '4.99', '4,99'],
  ['PRICE', '1.299', '1.299', '1299'],
  ['PRICE', '1.299,00', '1299,00', '1299,00'],
  ['PRICE', '1.2999', '1.299', '1299'],
  ['PRICE', '12.345<', '12.34', '12,34'],
  ['PRICE', '0.999', '0.99', '0,99'],
  ['PRICE', '123.456', '123.45', '123,45'],
])('%s: the keys %s leave "%s", which is "%s"', (kind, keys, text, value) => {
  const typed = press(keys, KINDS[kind]);
  expect([typed, normalizeNumberText(typed, KINDS[kind])]).toEqual([text, value]);
});

/** Types as a keyboard that composes words: each key writes the whole word again, whatever the field has made of it. */
const compose = (word: string, kind: NumberKind) =>
  [...word].reduce((text, _, at) => typeNumber(word.slice(0, at + 1), text, kind), '');

test.each<[keyof typeof KINDS, string, string]>([
  ['WEIGHT', '2,,5', '2,5'],
  ['WEIGHT', '2,.5', '2,5'],
  ['WEIGHT', ',,5', '0,5'],
  ['WEIGHT', '2,5,,', '2,5'],
  ['PRICE', '2..,50', '2,50'],
  ['PRICE', '1.299,,90', '1299,90'],
  ['PIECES', '3,,7', '3'],
  ['PIECES', '1..200', '1200'],
])('%s: "%s" from a keyboard that composes is "%s"', (kind, word, value) => {
  expect(normalizeNumberText(compose(word, KINDS[kind]), KINDS[kind])).toBe(value);
});

// The new text comes at once, for example from the clipboard. If the field can't take it, the text before stays.
test.each<[keyof typeof KINDS, string, string, string]>([
  ['PIECES', '12,5', '7', '12'],
  ['PIECES', '7899428000104', '7', '7'],
  ['PIECES', '-05', '', '5'],
  ['PIECES', '1.200', '7', '1.200'],
  ['PIECES', '12.5', '7', '12'],
  ['WEIGHT', '1.234,500', '', '1234,500'],
  ['WEIGHT', '12.5 kg', '', '12,5'],
  ['WEIGHT', '1.2.3', '7', '7'],
  ['WEIGHT', 'abc', '7', '7'],
  ['PRICE', 'R$ 1.299,00', '', '1299,00'],
  ['PRICE', ',5', '', '0,5'],
  ['PRICE', '99999,99', '', '99999,99'],
  ['PRICE', '100000', '7', '7'],
])('%s: "%s" put in over "%s" leaves "%s"', (kind, text, before, left) => {
  expect(typeNumber(text, before, KINDS[kind])).toBe(left);
});

test.each<[string, string, string, string, NumberKind?]>([
  ['a comma typed into a whole number', '120', '12,0', '12,', PIECES],
  ['a point typed before three digits', '1200', '1.200', '1.200', PIECES],
  ['the first digit of a thousand taken away', '1.299', '.299', '299', PIECES],
  ['a number put in over a thousand', '1.299', '3.7', '3', PIECES],
  ['a comma typed before the point of a thousand', '1.299', '1,.299', '1.299', PIECES],
  ['the first digit taken away', '1,5', ',5', '0,5'],
  ['a digit typed before the first one', '0,5', '20,5', '20,5'],
  ['the comma taken away', '12,5', '125', '125'],
  ['the comma taken away from a long number', '12345,678', '12345678', '12345,678'],
  ['everything taken away', '5', '', ''],
])('%s: "%s" changed into "%s" leaves "%s"', (_, before, changed, left, kind = WEIGHT) => {
  expect(typeNumber(changed, before, kind)).toBe(left);
});

test.each([
  ['', undefined],
  [undefined, undefined],
  ['0', 0],
  ['1234,5', 1234.5],
])('"%s" is the number %s', (value, number) => {
  expect(parseTypedNumber(value)).toBe(number);
});
