import { beforeEach, expect, test } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import InjectorClient from './injector-client';
import SettingsClient from './settings-client';

const USER_DETAIL = { sAMAccountName: 'ANA', cn: 'Ana' } as never;
const STORE = { Loja: { id: 'B031', Nome: 'Loja' } };

beforeEach(() => SettingsClient.setState({ USER_DETAIL, STORE }));

test('a new task is sent with the wish to check for an open task of its kind', async () => {
  const calls = playServices(() => ({ status: 409, body: {} }));
  const result = await withPermit(InjectorClient).create({ sku: 7 }, 'rg', { origin: 'CM' });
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

test('a task for another store than the chosen one is raised in that other store', async () => {
  const calls = playServices(() => ({ body: {} }));
  const store = { id: 'B034', Nome: 'Outra', region_id: 7 };
  await withPermit(InjectorClient).create({ sku: 7 }, 'rg', undefined, store);
  expect(calls[0]?.body).toMatchObject({ store: 'B034', region_id: 7 });
});

const UNKNOWN_USER = { status: 405, message: 'Usuário ou loja não informados' };
const UNKNOWN_KIND = { status: 403, message: 'Tipo não informado' };

test.each([
  { what: 'without a store', settings: { USER_DETAIL }, kind: 'rg', answer: UNKNOWN_USER },
  { what: 'without a login', settings: { STORE }, kind: 'lp', answer: UNKNOWN_USER },
  { what: 'of another kind', settings: { USER_DETAIL, STORE }, kind: 'lp', answer: UNKNOWN_KIND },
  {
    what: 'of a kind named like a method',
    settings: { USER_DETAIL, STORE },
    kind: 'toString',
    answer: UNKNOWN_KIND,
  },
])('a task $what is not sent', async ({ settings, kind, answer }) => {
  SettingsClient.setState(settings);
  const calls = playServices(() => ({}));
  const result = await withPermit(InjectorClient).create({ sku: 7 }, kind as 'rg');
  expect(result).toEqual(answer);
  expect(calls).toEqual([]);
});
