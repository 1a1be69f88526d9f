import { type Navigation, notify, withOverlay } from '@mobile/feature-kit';
import { AuthClient, sleep, UserClient } from '@mobile/ondra-br-common-components';
import {
  barcodeScanner,
  forgetPerson,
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

/** The identity service keeps a session of its own, in the cookies of its pages. */
async function leaveIdentityService(email: string): Promise<void> {
  await AuthenticationClient.signOut();
  const address = identityLogoutAddress(email);
  if (!isNativePhone()) return void openPopup(address);
  await inAppBrowser.open(address, { fresh: true });
  setTimeout(() => void inAppBrowser.close().catch(console.error), 500);
}

/** Ends the session, forgets what was the user's on this device, and starts the app anew. */
export async function logOut(email: string, router?: Pick<Navigation, 'replace'>): Promise<void> {
  // What the device holds is the session of another window, perhaps of another person.
  if (AuthClient.isSessionElsewhere()) return location.reload();
  try {
    await withOverlay('Encerrando...', async () => {
      await AuthenticationClient.signOut();
      await AuthClient.logout();
      // The user's record goes last: where a logout is cut off, it tells the next sign-in of that.
      await forgetPerson().finally(() => UserClient.userLogout());
      // The session may have ended in front of the camera, which would go on behind the next page.
      void Promise.allSettled([barcodeScanner.stop(), livePreview.stop()]);
      // Else the next user would read what is meant for this one.
      if (isNativePhone()) push.unregister().catch(console.error);
      router?.replace('/');
      await leaveIdentityService(email);
      await sleep(1000);
    });
    // Not where the session ended: the next user may have no business there.
    location.replace('/');
  } catch (error) {
    console.error('Logout failed', error);
    notify('error', 'Erro ao encerrar sessão');
    // Whoever takes the phone now must not go on under the name that is still on the screen.
    if (!AuthClient.get('ACCESS_TOKEN')) AuthClient.tellSessionEnd();
  }
}
