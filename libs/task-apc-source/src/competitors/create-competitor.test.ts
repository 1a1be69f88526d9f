import { expect, test } from 'vitest';
import { createCompetitor } from './create-competitor';

test('a store without an address keeps the name that was typed', async () => {
  expect(await createCompetitor('Feira', { UF: 'PB', Cidade: 'João Pessoa' })).toEqual({
    _id: 'OUTRO',
    description: 'FEIRA',
    district: '',
  });
});
