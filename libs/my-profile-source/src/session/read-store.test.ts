import { expect, test } from 'vitest';
import { readStore } from './read-store';
import { rightsOf } from './rights-of';

const Loja = { id: 'B900', Nome: 'CD', flag_id: 3, region_id: 12, format_id: 4 };

test('the ids of banners, regions and formats are read as numbers, even if they came as texts', () => {
  const texts = { ...Loja, flag_id: '3', region_id: '12', format_id: '4' };
  expect(readStore({ Loja: texts as never })).toEqual({ Loja });
  const store = { Loja };
  expect(readStore(store)).toBe(store);
  expect(readStore(null)).toBeNull();

  const meta_data = { managerRegions: [{ id: '12' }], directorFlags: [{ id: 3 }] };
  const { userDefinition } = rightsOf({ payload: { meta_data } as never, permissions: [] });
  expect(userDefinition).toMatchObject({
    managerRegions: [{ id: 12 }],
    directorFlags: [{ id: 3 }],
  });
});
