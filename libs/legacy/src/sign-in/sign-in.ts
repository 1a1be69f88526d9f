import { type IsLatest, takeLatest } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient, type TokenRecord, XConsole } from '@team_tovi/core';
import { Api } from '@team_tovi/kelpa';

const log = new XConsole({ label: 'signin-page' });

const TRY_AGAIN = 'Não foi possível entrar. Verifique sua conexão e tente novamente.';
const NO_ACCESS = 'Sua conta ainda não tem acesso ao app. Peça a liberação ao seu gestor.';

/** Somebody has signed in since the app's start. Only a new start leads to the sign-in again. */
let isSignedIn = false;

/**
 * Signs the user in with the identity service's token, and gives whether that worked. Undefined if another try counts
 * instead: a late answer must not end the session of a newer try.
 */
export const signIn = takeLatest(
  async (isLatest, token: TokenRecord): Promise<boolean | undefined> => {
    if (isSignedIn) return undefined;
    const isCurrent = () => isLatest() && !isSignedIn;
    const failure = await authenticate(token, isCurrent);
    if (!isCurrent()) return undefined;
    if (failure) await undoSignIn(failure);
    else isSignedIn = true;
    return isSignedIn;
  },
);

/**
 * Takes both steps of the sign-in: at the single sign-on, and at the app's own service, which gives the app its tokens.
 * Gives the text that the user reads if one of them fails.
 */
async function authenticate(token: TokenRecord, isCurrent: IsLatest): Promise<string | undefined> {
  const { access_token, expires_in, token_type } = token;
  try {
    // The sign-on knows every sign-in of this app under the provider "google".
    await AuthenticationClient.authenticate('google', { access_token, expires_in, token_type });
    return !isCurrent() || (await AuthClient.login(access_token)) ? undefined : TRY_AGAIN;
  } catch (error) {
    const status = (error as { response?: { status: number } }).response?.status;
    // With 206 the sign-on asks for a registration first, and the app offers none.
    const isUnknownUser = status === 404 || status === 206;
    // The group's own text for any other answer of the sign-on.
    if (status && !isUnknownUser) log.error('unhandled response meWithJwt');
    log.debug(error);
    return isUnknownUser ? NO_ACCESS : TRY_AGAIN;
  }
}

/** Undoes both steps. With only one of them taken, the next start would open the app for a user without any right. */
async function undoSignIn(text: string) {
  Api.snackbar.error({ text, closable: true });
  await Promise.allSettled([AuthClient.logout(), AuthenticationClient.signOut()]);
}
