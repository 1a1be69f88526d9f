import { expect, test } from 'vitest';
import { searchReasons } from './search-reasons';

test.each([
  ['', ['0012', '0020', '0007']],
  ['12', ['0012', '0007']],
  // Codes are known without their leading zeros.
  ['00', []],
  ['AVARIA ', ['0020']],
])('the search for %j finds %j', (text, codes) => {
  const reasons = [
    { reasonsCode: '0012', reasonsTitle: 'Não solicitada' },
    { reasonsCode: '0020', reasonsTitle: 'Avaria no transporte' },
    { reasonsCode: '0007', reasonsTitle: 'Lote 12 recolhido' },
  ];
  expect(searchReasons(reasons, text).map(({ reasonsCode }) => reasonsCode)).toEqual(codes);
});
