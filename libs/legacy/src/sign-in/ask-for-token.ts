import { inAppBrowser, openPopup } from '@mobile/platform';
import { Expr, type TokenRecord } from '@team_tovi/core';
import { authorizeAddress, tokenFromAddress, tokenFromMessage } from './identity-pages';

/** Takes the token and settles once it has been dealt with: only then does the identity service's page close. */
type OnToken = (token: TokenRecord) => Promise<void>;

/** Shows the identity service's sign-in page. Nothing happens when the user closes it. */
export function askForToken(onToken: OnToken): void {
  Expr.whenInNativePhone(() => askOverTheApp(onToken));
  Expr.whenNotInNativePhone(() => askInPopup(onToken));
}

/** Still on after the user has closed the page without signing in. */
let stopListening = () => {};
/** Until the page has come, the button under it takes a second tap, which would open another one below. */
let opening: Promise<void> | undefined;

async function askOverTheApp(onToken: OnToken) {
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

function askInPopup(onToken: OnToken) {
  const popup = openPopup(authorizeAddress);
  if (!popup) return;

  const onMessage = async (message: MessageEvent) => {
    const token = message.source === popup && tokenFromMessage(message);
    if (!token) return;
    await onToken(token);
    setTimeout(() => popup.close(), 1000);
  };
  window.addEventListener('message', onMessage);

  const watch = setInterval(() => {
    if (!popup.closed) return;
    clearInterval(watch);
    window.removeEventListener('message', onMessage);
  }, 500);
}
