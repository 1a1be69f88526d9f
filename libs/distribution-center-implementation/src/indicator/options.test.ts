import { expect, test } from 'vitest';
import { addOptions } from './options';

test('a value that was offered once stays in the list; capital letters come first', () => {
  const read = { regions: ({ region }: { region?: string }) => region };
  const first = addOptions({ regions: [] }, [{ region: 'nordeste' }, { region: 'Sul' }, {}], read);
  expect(addOptions(first, [{ region: '' }, { region: 'Norte' }], read)).toEqual({
    regions: ['Norte', 'Sul', 'nordeste'],
  });
});
