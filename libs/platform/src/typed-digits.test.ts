import { expect, test } from 'vitest';
import { CPF, CPF_OR_CNPJ, type DigitsKind, isTooLong, typedDigits } from './typed-digits';

const LETTERS = { longest: 14, hasLetters: true };

test.each<[text: string, kind: DigitsKind, digits: string, isRefused: boolean]>([
  ['529.982.247-25', CPF, '52998224725', false],
  ['CPF 529 982 247 25', CPF, '52998224725', false],
  ['529.982.247-251', CPF, '529982247251', true],
  ['11.222.333/0001-81', CPF_OR_CNPJ, '11222333000181', false],
  ['12.abc.345/01de-35', LETTERS, '12ABC34501DE35', false],
  ['12.ABC.345/01DE-355', LETTERS, '12ABC34501DE355', true],
  ['\u202a529.982.247-25\u202c', CPF, '52998224725', false],
  ['', CPF, '', false],
])('%j stands for %j', (text, kind, digits, isRefused) => {
  expect(typedDigits(text, kind)).toBe(digits);
  expect(isTooLong(text, kind)).toBe(isRefused);
});
