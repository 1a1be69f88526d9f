import { expect, test } from 'vitest';
import type { SalesEnv } from '../settings';
import { createUserListCalls } from './user-list-calls';

const envs = {} as SalesEnv;
const MINE = { hash: 'a', description: 'Café', material_list: [] };

test.each([
  ['a list with odd entries', [MINE, null, {}], { success: true, data: [MINE] }],
  ['no body', '', { success: true, data: [] }],
  ["a web server's index page", '<!doctype html>', { success: false, data: [] }],
  ['a record', { error: 'x' }, { success: false, data: [] }],
])('the service answers with %s', async (_, data, result) => {
  const { fetchCustomProductList } = createUserListCalls(async () => ({ data }));
  expect(await fetchCustomProductList({ envs })).toEqual(result);
});
