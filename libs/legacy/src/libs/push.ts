import { SettingsClient } from '@mobile/ondra-br-common-components';
import { isNativePhone, push } from '@mobile/platform';

/**
 * Called at the app's start. The phone itself shows the notifications. The app only keeps the phone's token, by which
 * they are sent, and tells it to the auth service when the user's rights are checked. Anybody who knows the token can
 * send notifications, so it is never logged.
 */
export async function PushInit(): Promise<void> {
  if (!isNativePhone()) return;
  await push.onToken((token) => {
    if (token) SettingsClient.set('DEVICE_TOKEN', token).catch(console.error);
    console.log('Push registration success');
  });
  await push.onTokenRefused((reason) => console.error(`Registration error: ${reason}`));
  await push.onReceived((notification) =>
    console.log(`Push received: ${JSON.stringify(notification)}`),
  );
  await push.onTapped((action) => console.log(`Push action performed: ${JSON.stringify(action)}`));
}

/** Called at the sign-in. Asks the user, unless they have answered before. */
export async function PushRegister(): Promise<void> {
  if (!isNativePhone()) return;
  if (!(await push.requestPermission())) throw new Error('User denied permissions!');
  await push.register();
}

/**
 * Phones change their token, and people may allow notifications later: so this is called again and again. It asks the
 * user nothing.
 */
export async function renewPushToken(): Promise<void> {
  if (isNativePhone() && (await push.isAllowed())) await push.register();
}
