import { AuthClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient, type TokenRecord, XConsole } from '@team_tovi/core';
import { Api } from '@team_tovi/kelpa';

const log = new XConsole({ label: 'signin-page' });

const TRY_AGAIN = 'Não foi possível entrar. Verifique sua conexão e tente novamente.';
const NO_ACCESS = 'Sua conta ainda não tem acesso ao app. Peça a liberação ao seu gestor.';

/** Whether the user is in: known to the single sign-on and holding the app's own tokens. */
export async function signIn({ access_token, expires_in, token_type }: TokenRecord) {
  try {
    const record = { access_token, expires_in, token_type };
    await AuthenticationClient.authenticate('google', record);
    if (await AuthClient.login(access_token)) return true;
    await refuse(TRY_AGAIN);
  } catch (error) {
    const status = (error as { response?: { status: number } }).response?.status;
    const isUnknownUser = status === 404 || status === 206;
    if (!isUnknownUser) log.error('unhandled response meWithJwt', status);
    await refuse(isUnknownUser ? NO_ACCESS : TRY_AGAIN);
  }
  return false;
}

/** Half a sign-in would open the app at the next start, without any right. */
async function refuse(text: string) {
  Api.snackbar.error({ text, closable: true });
  await Promise.allSettled([AuthClient.logout(), AuthenticationClient.signOut()]);
}
