import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { onUserDataCleared } from '@mobile/platform';
import { Api } from '@team_tovi/kelpa';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { logOut } from './log-out';

vi.mock('@team_tovi/kelpa', () => ({
  Api: { loading: { show: vi.fn(), hide: vi.fn() }, snackbar: { open: vi.fn() } },
}));

const startAnew = vi.fn();
const forgetDocuments = vi.fn();
onUserDataCleared(forgetDocuments);

beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers();
  vi.stubGlobal('document', new EventTarget());
  vi.stubGlobal('window', { open: vi.fn() });
  vi.stubGlobal('location', { replace: startAnew });
  return () => vi.useRealTimers();
});

test('modules forget what was the user’s before the app starts anew', async () => {
  await AuthClient.set('ACCESS_TOKEN', 'token');
  const leaving = logOut('marina@murvanel.example');
  // The logout takes a second, in which the identity service's page is open.
  await vi.advanceTimersByTimeAsync(999);
  expect(forgetDocuments).toHaveBeenCalledOnce();
  expect(AuthClient.get('ACCESS_TOKEN')).toBeNull();
  expect(SettingsClient.get('FIRST_TIME')).toBe(true);
  expect(startAnew).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  await leaving;
  expect(startAnew).toHaveBeenCalledOnce();
});

test('if a module fails to forget the user, the app doesn’t start anew, and the session is over', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const sayItIsOver = vi.fn();
  onTestFinished(AuthClient.onSessionEnd(sayItIsOver));
  forgetDocuments.mockRejectedValueOnce(new Error('disk'));
  await logOut('marina@murvanel.example');
  expect(startAnew).not.toHaveBeenCalled();
  expect(Api.loading.hide).toHaveBeenCalled();
  expect(Api.snackbar.open).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'error', text: 'Erro ao encerrar sessão' }),
  );
  expect(sayItIsOver).toHaveBeenCalledOnce();
});
