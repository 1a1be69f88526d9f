import { expect, test } from 'vitest';
import { CPF, CPF_OR_CNPJ, type DigitsKind, isTooLong, typedDigits } from './typed-digits';

/** A CNPJ may hold letters. */
const LETTERS = { longest: 14, hasLetters: true };

test.each<[text: string, digits: string, tooLong: boolean, kind: DigitsKind]>([
  ['529.982.247-25', '52998224725', false, CPF],
  ['CPF 529 982 247 25', '52998224725', false, CPF],
  ['529.982.247-251', '529982247251', true, CPF],
  ['11.222.333/0001-81', '11222333000181', false, CPF_OR_CNPJ],
  ['12.abc.345/01de-35', '12ABC34501DE35', false, LETTERS],
  ['12.ABC.345/01DE-355', '12ABC34501DE355', true, LETTERS],
  ['\u202a529.982.247-25\u202c', '52998224725', false, CPF],
  ['', '', false, CPF],
])('%j stands for %j, which is too long: %s', (text, digits, tooLong, kind) => {
  expect(typedDigits(text, kind)).toBe(digits);
  expect(isTooLong(text, kind)).toBe(tooLong);
});
