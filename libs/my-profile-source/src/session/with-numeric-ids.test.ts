import { expect, test } from 'vitest';
import { parsePermissions } from './parse-permissions';
import { withNumericIds } from './with-numeric-ids';

const Loja = { id: 'B900', Nome: 'CD', flag_id: 3, region_id: 12, format_id: 4 };

test('the ids of banners, regions and formats are read as numbers, even if they came as texts', () => {
  const texts = { ...Loja, flag_id: '3', region_id: '12', format_id: '4' };
  expect(withNumericIds({ Loja: texts as never })).toEqual({ Loja });
  const store = { Loja };
  expect(withNumericIds(store)).toBe(store);
  expect(withNumericIds(null)).toBeNull();

  const meta_data = { managerRegions: [{ id: '12' }], directorFlags: [{ id: 3 }] };
  const { userDefinition } = parsePermissions({ payload: { meta_data } as never, permissions: [] });
  expect(userDefinition).toMatchObject({
    managerRegions: [{ id: 12 }],
    directorFlags: [{ id: 3 }],
  });
});
