import { expect, test } from 'vitest';
import { hasLongWord } from './has-long-word';

test.each([
  ['Reabastecimento de Gôndola', false],
  ['R$ 1.234.567,89', false],
  [4_500_081_300, false],
  [undefined, false],
  ['marina.araujo@murvanel.example', true],
  [['Nota ', <b key="name">digitalizacao_2027.pdf</b>], true],
  [[<b key="count">12</b>, ' itens'], false],
])('%j has a word that is too long for a line: %s', (content, isLong) => {
  expect(hasLongWord(content)).toBe(isLong);
});
