import { expect, test } from 'vitest';
import { filterOptions } from './filter-options';

const VALUES = { sectors: ['MERCEARIA'], origin: ['FRC', 'NEW'], brand: ['ESTALO'] };
const COMMON = ['ESTALO', 'NEW, Uber', 'MERCEARIA'];

// Each text has the options of one filter: brand, origin, sector, and the kind's own filter if it has one. Clearances
// (`lp`) and price audits (`lcm`) can't be filtered by origin.
test.each([
  ['asv', COMMON],
  ['rg', [...COMMON, 'Curva A, Curva B, Curva C']],
  ['lp', ['ESTALO', '', 'MERCEARIA', 'Visualizado, Não visualizado']],
  ['lcm', ['ESTALO', '', 'MERCEARIA', 'Todos, Normal, Oferta, Preço Clube, Promoção']],
  ['ae', [...COMMON, 'Conferente, Prevenção, Gerente de loja, Gestão de Inventário']],
  ['aea', [...COMMON, 'Todos, Gestor de Estoque Loja, Gerente de Loja, Gestor de Estoque ADM']],
])('tasks of the kind %s can be filtered by %j', (kind, groups) => {
  const options = Object.values(filterOptions(kind, VALUES));
  expect(options.map((group) => group.map(({ label }) => label).join(', '))).toEqual(groups);
});
