import { expect, test } from 'vitest';
import { grow } from './options';

test('what was once met is always offered, in the order of its characters', () => {
  const read = { regions: ({ region }: { region?: string }) => region };
  const first = grow({ regions: [] }, [{ region: 'nordeste' }, { region: 'Sul' }, {}], read);
  expect(grow(first, [{ region: '' }, { region: 'Norte' }], read)).toEqual({
    regions: ['Norte', 'Sul', 'nordeste'],
  });
});
