import { type IsLatest, takeLatest } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient, type TokenRecord, XConsole } from '@team_tovi/core';
import { Api } from '@team_tovi/kelpa';

const log = new XConsole({ label: 'signin-page' });

const TRY_AGAIN = 'Não foi possível entrar. Verifique sua conexão e tente novamente.';

/** Gets `true` for somebody whom the sign-on doesn't know yet, and then all that their registration takes. */
export type OnAuthenticated = (
  needRegistration: boolean,
  jwt?: TokenRecord,
  /** Signs them in once they are registered. */
  callback?: () => Promise<void>,
  /** What the sign-on knows of them. */
  customer?: unknown,
) => void;

/** Somebody has signed in since the app's start. Only a new start leads to the sign-in again. */
let isSignedIn = false;

/**
 * Signs the user in with the identity service's token, and gives whether this try counts. It doesn't if there is another
 * one: a late answer must not end the session of a newer try.
 *
 * @param provider the sign-on knows every sign-in of this app as "google", but the one that ends a registration
 */
export const signIn = takeLatest(
  async (
    isLatest,
    token: TokenRecord,
    onAuthenticated: OnAuthenticated,
    provider: string = 'google',
  ): Promise<boolean> => {
    if (isSignedIn) return false;
    const isCurrent = () => isLatest() && !isSignedIn;
    const failure = await authenticate(provider, token, isCurrent);
    if (!isCurrent()) return false;
    if (!failure) {
      isSignedIn = true;
      onAuthenticated(false);
      return true;
    }
    // With only one of the two steps taken, the next start would open the app for a user without any right.
    await Promise.allSettled([AuthClient.logout(), AuthenticationClient.signOut()]);
    if (failure.needRegistration) {
      const callback = async () => void (await signIn(token, onAuthenticated, 'murvanel'));
      onAuthenticated(true, token, callback, failure.customer);
    } else Api.snackbar.error({ text: TRY_AGAIN, closable: true });
    return true;
  },
);

interface Failure {
  needRegistration?: boolean;
  customer?: unknown;
}

/**
 * Takes both steps of the sign-in: at the single sign-on, and at the app's own service, which gives the app its tokens.
 * Gives nothing if that worked.
 */
async function authenticate(
  provider: string,
  token: TokenRecord,
  isCurrent: IsLatest,
): Promise<Failure | undefined> {
  const { access_token, expires_in, token_type } = token;
  try {
    await AuthenticationClient.authenticate(provider, { access_token, expires_in, token_type });
    return !isCurrent() || (await AuthClient.login(access_token)) ? undefined : {};
  } catch (error) {
    const { response, data } = error as { response?: { status: number }; data?: unknown };
    const needRegistration = response?.status === 404 || response?.status === 206;
    // The group's own text for any other answer of the sign-on.
    if (response && !needRegistration) log.error('unhandled response meWithJwt');
    log.debug(error);
    return { needRegistration, customer: response?.status === 206 ? data : undefined };
  }
}
