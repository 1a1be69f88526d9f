import { expect, test } from 'vitest';
import { validateDriver } from './validate-driver';

const CPF = '52998224725';

// What is wrong, then the driver's CPF, name and plate, and then the marks that they get.
test.each([
  ['no fault', [CPF, 'Gilson Tavares ', 'ABC1D23'], []],
  ['a short CPF', ['5299822472', 'Gilson Tavares', 'ABC1234'], ['validateCpf']],
  [
    'a wrong CPF, which is marked before other faults',
    ['52998224726', 'G1', 'ABCD123'],
    ['validateCpf'],
  ],
  ['a digit in the name', [CPF, 'Gilson Tavares 2', 'ABC1234'], ['validateName']],
  ['a wrong plate', [CPF, 'Gilson Tavares', 'ABCD123'], ['validateBoard']],
  [
    'a short plate, which is marked beside other faults',
    ['1', 'Gilson', 'ABC123'],
    ['validateCpf', 'validateBoard'],
  ],
])('the marks on a driver’s data with %s', (_, [cpf = '', name = '', board = ''], marked) => {
  const marks = validateDriver({ cpf, name, board }, { needsFullName: true });
  expect(Object.entries(marks).flatMap(([mark, on]) => (on ? mark : []))).toEqual(marked);
});

test('a single word counts as a name unless the full name is asked for', () => {
  const driver = { cpf: CPF, name: 'Gilson', board: 'ABC1234' };
  expect(validateDriver(driver).validateName).toBe(false);
  expect(validateDriver(driver, { needsFullName: true }).validateName).toBe(true);
});
