import { expect, test } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import AuthClient from './auth-client';
import SettingsClient from './settings-client';
import UserClient from './user-client';

test.each([
  [undefined, null, ''],
  [{ cn: '', name: 'Ana', sAMAccountName: '' }, null, 'Ana'],
  [{ cn: 'Ana Lima', name: 'Ana', sAMAccountName: 'ANA' }, 'ANA', 'Ana Lima'],
])('the user %j has login and name', (held, login, name) => {
  SettingsClient.setState({ USER_DETAIL: held as never });
  expect([UserClient.getUserAd(), UserClient.getUserName()]).toEqual([login, name]);
});

test('the token says who has signed in, until the service’s record of the user is there', () => {
  const user = { name: 'Ana', ad: 'ANA', title: 'Gerente', email: 'ana@x' };
  const payload = Buffer.from(JSON.stringify({ email: 'a@token', meta_data: { user } }));
  SettingsClient.setState({});
  AuthClient.setState({ ACCESS_TOKEN: `h.${payload.toString('base64url')}.s` });
  const known = { login: 'ANA', name: 'Ana', email: 'ana@x', tokenEmail: 'a@token' };
  expect(UserClient.current()).toMatchObject(known);
  expect(UserClient.asCreator()).toEqual({ login: 'ANA', name: 'Ana', title: 'Gerente' });
  SettingsClient.setState({ USER_DETAIL: { sAMAccountName: 'ana', cn: 'Ana Lima' } as never });
  expect(UserClient.current()).toMatchObject({ login: 'ana', name: 'Ana Lima', cpf: null });
  AuthClient.setState({});
});

test('a user without an e-mail is kept with the principal name in its place, and missing members as empty texts', async () => {
  const detail = { cn: 'Ana', mail: '', userPrincipalName: 'ana@x', department: null as never };
  expect(await UserClient.setDetail(detail)).toBe(true);
  expect(UserClient.getUserDetail()).toMatchObject({ email: 'ana@x', department: '', title: '' });
});

test("a logout ends what is the user's and leaves what is the phone's", async () => {
  const ofThePhone = { VERSION: 'web - 1', RTT: [1], ACTIVE_TAB: 'tools' };
  SettingsClient.setState({
    ...ofThePhone,
    STORE: { Loja: { id: 'B1', Nome: 'Loja' } },
    DEVICE_TOKEN: 'push',
    USE_TERMS: true,
    FIRST_TIME: false,
  });
  await UserClient.setDetail({ cn: 'Ana' });
  await UserClient.userLogout();
  expect(JSON.parse((await preferences.get('settings')) ?? '')).toEqual({
    ...ofThePhone,
    PRIVACY_TERMS: false,
    USE_TERMS: false,
    FIRST_TIME: true,
  });
});
