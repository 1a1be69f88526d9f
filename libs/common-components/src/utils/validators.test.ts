import { expect, test } from 'vitest';
import { FieldValidation, getProductCodeFromPriceTag, validarCNPJ, validarCPF } from '.';

test.each([
  ['529.982.247-25', true, true],
  ['52998224725', true, true],
  ['529.982.247/25', true, false],
  ['52998224724', false, false],
  ['529982247255', false, false],
  ['11111111111', true, false],
  ['', false, false],
  [undefined, false, false],
])('the CPF %j is valid: %s; in a form: %s', (cpf, loose, strict) => {
  expect([validarCPF(cpf), FieldValidation.isValidCPF(cpf)]).toEqual([loose, strict]);
});

test.each([
  ['11.222.333/0001-81', true, true],
  ['11222333000182', false, false],
  ['00000000000000', true, false],
  ['11111111111111', false, false],
  ['', false, false],
])('the CNPJ %j is valid: %s; in a form: %s', (cnpj, loose, strict) => {
  expect([validarCNPJ(cnpj), FieldValidation.isValidCNPJ(cnpj)]).toEqual([loose, strict]);
});

test.each([
  ['ABC1234', true],
  ['abc1d23', true],
  ['ABC12D3', true],
  ['ABC123D', false],
  ['ABC12345', false],
  ['ABC1234\n', false],
  ['', false],
])('%j is the plate of a vehicle: %s', (plate, valid) => {
  expect(FieldValidation.isValidVehiclePlate(plate)).toBe(valid);
});

test.each([
  ['Ana Lima', true],
  ['Ana', false],
  ['Ana  Lima', false],
  ['Ana L', false],
])('%j has at least two words of at least two letters: %s', (text, valid) => {
  expect(FieldValidation.validateWords(text, 2, 2)).toBe(valid);
});

test('an empty text counts as one of digits only, and as one without digits', () => {
  const texts = ['12', '1 2', '', 'ab'];
  expect(texts.map(FieldValidation.onlyNumbers)).toEqual([true, false, true, false]);
  expect(texts.map(FieldValidation.withoutNumbers)).toEqual([false, false, true, true]);
});

test.each([
  ['7891234567895001299', '7891234567895', '12.99'],
  ['7891234567895000500', '7891234567895', '5'],
  ['000050', '', '0.5'],
])('the shelf tag %s holds the EAN "%s" and the price %s', (code, ean, priceTag) => {
  expect(getProductCodeFromPriceTag(code)).toEqual({ ean, priceTag });
});
