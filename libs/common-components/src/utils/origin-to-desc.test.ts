import { expect, test } from 'vitest';
import { origin2Desc } from './origin-to-desc';

test.each([
  ['RIN', 'JOB Estoque Negativo'],
  ['Lp', 'Liquidação de Produtos'],
  ['Xyz', 'Xyz'],
  [undefined, undefined],
])('the origin %j is %j', (code, label) => {
  expect(origin2Desc(code)).toBe(label);
});
