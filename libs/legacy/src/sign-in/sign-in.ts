import { AuthClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient, type TokenRecord, XConsole } from '@team_tovi/core';
import { Api } from '@team_tovi/kelpa';

const log = new XConsole({ label: 'signin-page' });

const TRY_AGAIN = 'Não foi possível entrar. Verifique sua conexão e tente novamente.';
const NO_ACCESS = 'Sua conta ainda não tem acesso ao app. Peça a liberação ao seu gestor.';

let isTaken = false;

/**
 * Whether this token lets the user in. One is tried at a time, and none after one that did: the identity service's
 * page may be open twice, and a second answer must not end the session that the first one began.
 */
export async function signIn(token: TokenRecord): Promise<boolean> {
  if (isTaken) return false;
  isTaken = true;
  isTaken = await letIn(token);
  return isTaken;
}

/** Who is in is known to the single sign-on and holds the app's own tokens. */
async function letIn({ access_token, expires_in, token_type }: TokenRecord): Promise<boolean> {
  try {
    await AuthenticationClient.authenticate('google', { access_token, expires_in, token_type });
    if (await AuthClient.login(access_token)) return true;
    await refuse(TRY_AGAIN);
  } catch (error) {
    const status = (error as { response?: { status: number } }).response?.status;
    const isUnknownUser = status === 404 || status === 206;
    if (status && !isUnknownUser) log.error('unhandled response meWithJwt');
    log.debug(error);
    await refuse(isUnknownUser ? NO_ACCESS : TRY_AGAIN);
  }
  return false;
}

/** Half a sign-in would open the app at the next start, without any right. */
async function refuse(text: string) {
  Api.snackbar.error({ text, closable: true });
  await Promise.allSettled([AuthClient.logout(), AuthenticationClient.signOut()]);
}
