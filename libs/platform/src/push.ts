import type { ActionPerformed, PushNotificationSchema } from '@capacitor/push-notifications';

export type { ActionPerformed, PushNotificationSchema };

const loadPush = () => import('@capacitor/push-notifications');

/** Notifications from outside. Only phones have them. Each listener stays for the whole run. */
export const push = {
  /** Doesn't ask the person. */
  async isAllowed(): Promise<boolean> {
    const { PushNotifications } = await loadPush();
    return (await PushNotifications.checkPermissions()).receive === 'granted';
  },

  /** Asks the person, unless they have answered before. */
  async requestPermission(): Promise<boolean> {
    const { PushNotifications } = await loadPush();
    let { receive } = await PushNotifications.checkPermissions();
    if (receive === 'prompt') ({ receive } = await PushNotifications.requestPermissions());
    return receive === 'granted';
  },

  /** The phone's own token comes later, through `onToken`. */
  async register(): Promise<void> {
    const { PushNotifications } = await loadPush();
    await PushNotifications.register();
  },

  /** Ends the notifications until somebody registers again. An iPhone may then get the same token. */
  async unregister(): Promise<void> {
    const { PushNotifications } = await loadPush();
    await PushNotifications.unregister();
  },

  async onToken(listener: (token: string) => void): Promise<void> {
    const { PushNotifications } = await loadPush();
    await PushNotifications.addListener('registration', ({ value }) => listener(value));
  },

  async onTokenRefused(listener: (reason: string) => void): Promise<void> {
    const { PushNotifications } = await loadPush();
    await PushNotifications.addListener('registrationError', ({ error }) => listener(error));
  },

  async onReceived(listener: (notification: PushNotificationSchema) => void): Promise<void> {
    const { PushNotifications } = await loadPush();
    await PushNotifications.addListener('pushNotificationReceived', listener);
  },

  async onTapped(listener: (action: ActionPerformed) => void): Promise<void> {
    const { PushNotifications } = await loadPush();
    await PushNotifications.addListener('pushNotificationActionPerformed', listener);
  },
};
