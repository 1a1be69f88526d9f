import { inAppBrowser, openPopup } from '@mobile/platform';
import { Expr, type TokenRecord } from '@team_tovi/core';
import { authorizeAddress, tokenFromAddress, tokenFromMessage } from './identity-pages';

/** Signs the user in with the token. The identity service's page closes once this has ended. */
type OnToken = (token: TokenRecord) => Promise<void>;

/** Shows the identity service's sign-in page. Nothing happens when the user closes it. */
export function requestToken(onToken: OnToken): void {
  Expr.whenInNativePhone(() => requestInApp(onToken));
  Expr.whenNotInNativePhone(() => requestInPopup(onToken));
}

/** Ends the listening for the token. The app still listens after the user has closed the page without signing in. */
let stopListening = () => {};
/** Set until the page has opened. A second tap on the button meanwhile must not open another one. */
let opening: Promise<void> | undefined;

/** On phones the page lies over the app, which reads the token from its address. */
async function requestInApp(onToken: OnToken) {
  stopListening();
  stopListening = inAppBrowser.onPage(async (url) => {
    const token = tokenFromAddress(url);
    if (!token) return;
    stopListening();
    await onToken(token);
    await inAppBrowser.close();
  });
  opening ??= inAppBrowser.open(authorizeAddress).finally(() => {
    opening = undefined;
  });
  await opening;
}

/** In browsers the page is a popup, which posts the token as a message. */
function requestInPopup(onToken: OnToken) {
  const popup = openPopup(authorizeAddress);
  if (!popup) return;

  const onMessage = async (message: MessageEvent) => {
    const token = message.source === popup && tokenFromMessage(message);
    if (!token) return;
    await onToken(token);
    // Leaves time to read the popup's last page, which says that the sign-in has worked.
    setTimeout(() => popup.close(), 1000);
  };
  window.addEventListener('message', onMessage);

  // Browsers don't tell when a popup is closed, so the app looks twice a second.
  const watch = setInterval(() => {
    if (!popup.closed) return;
    clearInterval(watch);
    window.removeEventListener('message', onMessage);
  }, 500);
}
