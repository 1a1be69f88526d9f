import { expect, test } from 'vitest';
import { addOptions } from './filter-options';

test('a filter goes on offering values that newer rows lack, and sorts capital letters first', () => {
  const read = { regions: ({ region }: { region?: string }) => region };
  const first = addOptions({ regions: [] }, [{ region: 'nordeste' }, { region: 'Sul' }, {}], read);
  expect(addOptions(first, [{ region: '' }, { region: 'Norte' }], read)).toEqual({
    regions: ['Norte', 'Sul', 'nordeste'],
  });
});
