import { expect, test } from 'vitest';
import { groupByDistrict, searchCompetitors } from './group-by-district';

const at = (district: string, description: string) => ({ _id: description, district, description });
const city = [
  at('centro', 'A'),
  at('Zona Norte', 'B'),
  at('CENTRO', 'C'),
  at('Águas', 'Mercado Centro'),
  at('centro', 'E'),
];

test('competitors are grouped by district, and each spelling of a district makes a group', () => {
  expect(groupByDistrict(city).map(({ district }) => district)).toEqual([
    'CENTRO',
    'Zona Norte',
    'centro',
    'Águas',
  ]);
  expect(groupByDistrict(city)[2]?.competitors.map(({ _id }) => _id)).toEqual(['A', 'E']);
});

test('a search looks at names and districts in any case', () => {
  expect(searchCompetitors(city, 'Centro ').map(({ _id }) => _id)).toEqual([
    'A',
    'C',
    'Mercado Centro',
    'E',
  ]);
});
