import type { PluginListenerHandle } from '@capacitor/core';
import type { ActionPerformed, PushNotificationSchema } from '@capacitor/push-notifications';

export type { ActionPerformed, PushNotificationSchema };

const loadPush = () => import('@capacitor/push-notifications');

/** Whoever listens last is the only one: a sign-in that is tried again listens again. */
function soleListener<Listener>(listen: (listener: Listener) => Promise<PluginListenerHandle>) {
  let last: PluginListenerHandle | undefined;
  return async (listener: Listener): Promise<void> => {
    await last?.remove();
    last = await listen(listener);
  };
}

/** Notifications that reach the phone from outside. Only phones have them. */
export const push = {
  /** Whether the phone may show them. Asks the person, unless they have answered before. */
  async askPermission(): Promise<boolean> {
    const { PushNotifications } = await loadPush();
    let { receive } = await PushNotifications.checkPermissions();
    if (receive === 'prompt') ({ receive } = await PushNotifications.requestPermissions());
    return receive === 'granted';
  },

  /** The phone's own token comes later, through `onToken`. */
  register: async (): Promise<void> => (await loadPush()).PushNotifications.register(),

  onToken: soleListener(async (listener: (token: string) => void) =>
    (await loadPush()).PushNotifications.addListener('registration', ({ value }) =>
      listener(value),
    ),
  ),

  onTokenRefused: soleListener(async (listener: (reason: string) => void) =>
    (await loadPush()).PushNotifications.addListener('registrationError', ({ error }) =>
      listener(error),
    ),
  ),

  onReceived: soleListener(async (listener: (notification: PushNotificationSchema) => void) =>
    (await loadPush()).PushNotifications.addListener('pushNotificationReceived', listener),
  ),

  onTapped: soleListener(async (listener: (action: ActionPerformed) => void) =>
    (await loadPush()).PushNotifications.addListener('pushNotificationActionPerformed', listener),
  ),
};
