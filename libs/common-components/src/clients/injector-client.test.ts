import { beforeEach, expect, test } from 'vitest';
import { to } from '../../../platform/testing/to';
import { playServices } from '../../testing/play-services';
import InjectorClient from './injector-client';
import SettingsClient from './settings-client';

const USER_DETAIL = { sAMAccountName: 'ANA', cn: 'Ana' } as never;
const STORE = { Loja: { id: 'B031', Nome: 'Loja' } };

beforeEach(() => SettingsClient.setState({ USER_DETAIL, STORE }));

test('a task is posted with the check for an open one', async () => {
  const calls = playServices(() => ({ status: 409, body: {} }));
  const result = await to(InjectorClient).create({ sku: 7 }, 'rg', { origin: 'CM' });
  expect(result).toMatchObject({ status: 409, data: [] });
  expect(calls).toMatchObject([
    {
      method: 'POST',
      path: '/tasks/v1/inject/rg?check=true',
      headers: { Authorization: 'Bearer ' },
      body: { type: 'rg', sku: '7', store: 'B031', user: 'ANA' },
    },
  ]);
});

test('a task of another store than the chosen one is raised where it belongs', async () => {
  const calls = playServices(() => ({ body: {} }));
  const store = { id: 'B034', Nome: 'Outra', region_id: 7 };
  await to(InjectorClient).create({ sku: 7 }, 'rg', undefined, store);
  expect(calls[0]?.body).toMatchObject({ store: 'B034', region_id: 7 });
});

test.each([
  ['without a store', { USER_DETAIL }, 'rg', 405, 'Usuário ou loja não informados'],
  ['without a login', { STORE }, 'lp', 405, 'Usuário ou loja não informados'],
  ['of another kind', { USER_DETAIL, STORE }, 'lp', 403, 'Tipo não informado'],
  ['of a kind named like a method', { USER_DETAIL, STORE }, 'toString', 403, 'Tipo não informado'],
])('a task %s is not sent', async (_, settings, kind, status, message) => {
  SettingsClient.setState(settings);
  const calls = playServices(() => ({}));
  const result = await to(InjectorClient).create({ sku: 7 }, kind as 'rg');
  expect(result).toEqual({ status, message });
  expect(calls).toEqual([]);
});
