import { expect, test } from 'vitest';
import { wrapText } from './wrap-text';

const widthOf = (text: string) => text.length;

test.each([
  ['Erro', ['Erro']],
  ['Contar a ponta de gôndola', ['Contar a', 'ponta de', 'gôndola']],
  ['Desumidificador elétrico', ['Desumidifi', 'cador', 'elétrico']],
  ['o desumidificador', ['o', 'desumidifi', 'cador']],
  ['', ['']],
])('"%s" takes these lines of ten letters: %j', (text, lines) => {
  expect(wrapText(text, 10, widthOf)).toEqual(lines);
});
