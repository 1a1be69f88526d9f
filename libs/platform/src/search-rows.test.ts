import { expect, test, vi } from 'vitest';
import { isSameName, normalizeSearch, searchRows } from './search-rows';

test.each([
  ["MERCADO D'ÁVILA", 'Mercado  D’A\u0301vila ', true],
  ['Mercado Avila', 'Mercado Ávila', false],
  ['SILVA & CIA.', 'Silva & Cia. ', true],
  [undefined, '', true],
])('%j and %j are one name: %s', (stored, typed, isSame) => {
  expect(isSameName(stored, typed)).toBe(isSame);
  expect(isSameName(typed, stored)).toBe(isSame);
});

test.each([
  // Phone keyboards put a blank after a word, or a point and a blank.
  ['leite ', 'leite'],
  ['Leite.', 'Leite'],
  ['  Ana\u00a0 Lima. \n', 'Ana Lima'],
  ['D’Ávila', "D'Ávila"],
  ['Sa\u0303o Joa\u0303o', 'São João'],
  [' ', ''],
  ['7 899428 000104', '7899428000104'],
  ['#1048233', '1048233'],
  ['leite 2  l', 'leite 2 l'],
  ['\u202a7 899428\ufeff000104\u202c', '7899428000104'],
])('a service is asked for %j as %j', (typed, sought) => {
  expect(normalizeSearch(typed)).toBe(sought);
});

const ROWS = [
  { name: 'LEITE  \u200bINTEGRAL', ean: '7899428000104' },
  { name: 'Pão D’Ávila', ean: 7891000100103 },
  { name: null, ean: undefined },
];
const textsOf = vi.fn(({ name, ean }: (typeof ROWS)[number]) => [name, ean]);

test.each([
  // What is typed has to stand in one text of the row: in its name or in its bar code.
  ['', [0, 1, 2]],
  [' ', [0, 1, 2]],
  ['leite ', [0]],
  ['leite. ', [0]],
  ['Leite.', [0]],
  ['leite integral', [0]],
  ["d'a\u0301vila", [1]],
  ['7 899428 000104', [0]],
  ['#7899', [0]],
  ['\u200e7899428000104\u2060', [0]],
  ['\u200b', [0, 1, 2]],
  ['00104 7', []],
  ['integral 789', []],
  ['null', []],
])('the search for %j finds the rows %j', (typed, found) => {
  expect(searchRows(ROWS, typed, textsOf)).toEqual(found.map((place) => ROWS[place]));
});

test('a row is prepared once, not at every key', () => {
  searchRows(ROWS, 'leite', textsOf);
  textsOf.mockClear();
  searchRows(ROWS, 'pão', textsOf);
  expect(textsOf).not.toHaveBeenCalled();
});

test('texts are searched as well as records', () => {
  expect(searchRows(['DOCA 1', 'DOCA 12'], 'doca 12 ', (it) => [it])).toEqual(['DOCA 12']);
});
