import { AuthClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient } from '@team_tovi/core';
import { expect, test, vi } from 'vitest';
import { signIn } from './sign-in';

const token = { access_token: 'a', token_type: 'Bearer', expires_in: 60 };

test('whom the sign-on doesn’t know is handed over with what their registration takes', async () => {
  const signOn = vi.spyOn(AuthenticationClient, 'authenticate');
  const login = vi.spyOn(AuthClient, 'login').mockResolvedValue(true);
  const onAuthenticated = vi.fn();

  signOn.mockRejectedValueOnce({ response: { status: 206 }, data: { name: 'Ana' } });
  await signIn(token, onAuthenticated);
  expect(onAuthenticated).toHaveBeenLastCalledWith(true, token, expect.anything(), { name: 'Ana' });

  signOn.mockRejectedValueOnce({ response: { status: 404 } });
  await signIn(token, onAuthenticated);
  expect(onAuthenticated).toHaveBeenLastCalledWith(true, token, expect.anything(), undefined);
  expect(login).not.toHaveBeenCalled();

  signOn.mockResolvedValueOnce();
  await onAuthenticated.mock.lastCall?.[2]();
  expect(signOn).toHaveBeenLastCalledWith('murvanel', token);
  expect(login).toHaveBeenCalledWith('a');
  expect(onAuthenticated).toHaveBeenLastCalledWith(false);
});
