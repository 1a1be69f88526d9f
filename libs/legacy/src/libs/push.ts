import { SettingsClient } from '@mobile/ondra-br-common-components';
import { isNativePhone, push } from '@mobile/platform';

/** Listens from the app's start on. The phone itself shows the notifications; the app only takes note. */
export async function PushInit(): Promise<void> {
  if (!isNativePhone()) return;
  await push.onReceived((it) => console.log(`Push received: ${JSON.stringify(it)}`));
  await push.onTapped((it) => console.log(`Push action performed: ${JSON.stringify(it)}`));
}

/** Makes this phone known to the push service. Its token tells others where to send: it stays out of the console. */
export async function PushRegister(): Promise<void> {
  if (!isNativePhone()) return;
  await push.onToken(async (token) => {
    if (token) await SettingsClient.set('DEVICE_TOKEN', token);
    console.log('Push registration success');
  });
  await push.onTokenRefused((reason) => console.error(`Registration error: ${reason}`));
  if (!(await push.askPermission())) throw new Error('User denied permissions!');
  await push.register();
}
