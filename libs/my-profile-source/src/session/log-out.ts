import { type Navigation, notify, withOverlay } from '@mobile/feature-kit';
import { AuthClient, sleep, UserClient } from '@mobile/ondra-br-common-components';
import {
  barcodeScanner,
  clearUserData,
  inAppBrowser,
  isNativePhone,
  livePreview,
  openPopup,
  path,
  push,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import { AuthenticationClient } from '@team_tovi/core';

function identityLogoutAddress(email: string): string {
  const service = secrets.REACT_APP_IAM_API_ENDPOINT;
  const logout = path`/v1/oauth2/providers/microsoft/saml/logout/${email}`;
  return `${service}${logout}?redirect_uri=${service}/v1/oauth2/callback`;
}

/**
 * Ends the identity service's own session, which lies in its pages' cookies. A phone removes these (`fresh`), and opens
 * the logout page for half a second, loaded or not.
 */
async function leaveIdentityService(email: string): Promise<void> {
  await AuthenticationClient.signOut(); // once more, though `logOut` has done it
  const address = identityLogoutAddress(email);
  if (!isNativePhone()) return void openPopup(address);
  await inAppBrowser.open(address, { fresh: true });
  setTimeout(() => void inAppBrowser.close().catch(console.error), 500);
}

/**
 * Ends the session, removes the user's things from this device, and starts the app anew.
 * @param router if given, it leads home while the logout is going on
 */
export async function logOut(email: string, router?: Pick<Navigation, 'replace'>): Promise<void> {
  try {
    await withOverlay('Encerrando...', async () => {
      await AuthenticationClient.signOut(); // forgets who has signed on at the identity service
      await AuthClient.logout(); // removes the tokens for the group's services
      // The user's record goes last: by it the next sign-in notices a logout that was cut off, and clears again.
      await clearUserData().finally(() => UserClient.userLogout());
      // The session may have ended with the camera on.
      void Promise.allSettled([barcodeScanner.stop(), livePreview.stop()]);
      // Else the phone's next user would get this one's notifications.
      if (isNativePhone()) push.unregister().catch(console.error);
      router?.replace('/');
      await leaveIdentityService(email);
      // The restart below would stop the timer that closes the logout page.
      await sleep(1000);
    });
    // Starts at the home: the page on which the session ended may be none for the next user.
    location.replace('/');
  } catch (error) {
    console.error('Logout failed', error);
    notify('error', 'Erro ao encerrar sessão');
    // The tokens are gone, but the pages are still there: nobody must go on working under this user's name.
    if (!AuthClient.get('ACCESS_TOKEN')) AuthClient.emitSessionEnd();
  }
}
