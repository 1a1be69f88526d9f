import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { updateCollected } from './update-collected';

const entry = (HORA: string, SKU = '1', LOJA = 'A') =>
  ({ DATA: '20260303', HORA, SKU, LOJA }) as IBrigadeEntry;
const collected = [entry('08'), entry('09', '2'), entry('10', '1', 'B'), entry('11')];
const times = (entries: IBrigadeEntry[]) => entries.map(({ HORA }) => HORA).join(' ');

// Each entry has an hour of its own, by which the results name it.
test.each([
  ['new entries come first', [entry('13'), entry('08'), entry('12')], '13 12 08 09 10 11'],
  ['when the ERP lists none, the product loses its entries in that store', [], '09 10'],
])('%s', (_, found, after) => {
  expect(times(updateCollected(collected, { SKU: '1', LOJA: 'A', found }))).toBe(after);
});

// The device writes the entries only if it gets another list. So "nothing changes" means the very same list.
test.each([
  { name: 'the ERP lists only known entries', SKU: '1', found: [entry('08')] },
  { name: 'the ERP lists no entry, and neither did the device', SKU: '3', found: [] },
])('nothing changes when $name', ({ SKU, found }) => {
  expect(updateCollected(collected, { SKU, LOJA: 'A', found })).toBe(collected);
});

test('an entry is recognised when its time or number has another form', () => {
  const known = [{ ...entry('083005', '12'), DATA: '20260303' }];
  const found = [{ ...known[0], DATA: 20260303, HORA: 83005, SKU: 12 } as IBrigadeEntry];
  expect(updateCollected(known, { SKU: 12, LOJA: 'A', found })).toBe(known);
  expect(updateCollected(known, { SKU: 12, LOJA: 'A', found: [] })).toEqual([]);
});
