import { type IsNewest, latest } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient, type TokenRecord, XConsole } from '@team_tovi/core';
import { Api } from '@team_tovi/kelpa';

const log = new XConsole({ label: 'signin-page' });

const TRY_AGAIN = 'Não foi possível entrar. Verifique sua conexão e tente novamente.';
const NO_ACCESS = 'Sua conta ainda não tem acesso ao app. Peça a liberação ao seu gestor.';

let isIn = false;

/**
 * Whether this token lets the user in. Nothing when that no longer matters: on a stalled line the user may have tried
 * again, and the identity service's page may be open twice. A late answer must not end the session of the other one.
 */
export const signIn = latest(async (isNewest, token: TokenRecord): Promise<boolean | undefined> => {
  if (isIn) return undefined;
  const counts = () => isNewest() && !isIn;
  const failure = await letIn(token, counts);
  if (!counts()) return undefined;
  if (failure) await refuse(failure);
  else isIn = true;
  return isIn;
});

/** Who is in is known to the single sign-on and holds the app's own tokens; else the user is told why not. */
async function letIn(token: TokenRecord, counts: IsNewest): Promise<string | undefined> {
  const { access_token, expires_in, token_type } = token;
  try {
    await AuthenticationClient.authenticate('google', { access_token, expires_in, token_type });
    return !counts() || (await AuthClient.login(access_token)) ? undefined : TRY_AGAIN;
  } catch (error) {
    const status = (error as { response?: { status: number } }).response?.status;
    const isUnknownUser = status === 404 || status === 206;
    if (status && !isUnknownUser) log.error('unhandled response meWithJwt');
    log.debug(error);
    return isUnknownUser ? NO_ACCESS : TRY_AGAIN;
  }
}

/** Half a sign-in would open the app at the next start, without any right. */
async function refuse(text: string) {
  Api.snackbar.error({ text, closable: true });
  await Promise.allSettled([AuthClient.logout(), AuthenticationClient.signOut()]);
}
