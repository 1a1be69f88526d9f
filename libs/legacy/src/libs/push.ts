import { SettingsClient } from '@mobile/ondra-br-common-components';
import { isNativePhone, push } from '@mobile/platform';

/**
 * Listens from the app's start on. The phone itself shows the notifications; the app only takes note, and keeps the
 * phone's token. That tells others where to send: it stays out of the console.
 */
export async function PushInit(): Promise<void> {
  if (!isNativePhone()) return;
  await push.onToken((token) => {
    if (token) SettingsClient.set('DEVICE_TOKEN', token).catch(console.error);
    console.log('Push registration success');
  });
  await push.onTokenRefused((reason) => console.error(`Registration error: ${reason}`));
  await push.onReceived((it) => console.log(`Push received: ${JSON.stringify(it)}`));
  await push.onTapped((it) => console.log(`Push action performed: ${JSON.stringify(it)}`));
}

/** For who signs in. They are asked whether they want notifications, unless they have answered before. */
export async function PushRegister(): Promise<void> {
  if (!isNativePhone()) return;
  if (!(await push.askPermission())) throw new Error('User denied permissions!');
  await push.register();
}

/** For who stays signed in, and is asked nothing: phones change their token, and people allow notifications later. */
export async function PushRenew(): Promise<void> {
  if (isNativePhone() && (await push.isAllowed())) await push.register();
}
