import { SettingsClient, UserClient } from '@mobile/ondra-br-common-components';
import { analytics } from '@mobile/platform';

/**
 * Usage events of the older features. They name the user by the e-mail of the sign-on. `setLogEvent` never throws, and
 * callers don't wait for it.
 */
export default {
  async setLogEvent(
    name: string,
    action: 'CLICK' | 'VIEW',
    params?: Record<string, unknown>,
  ): Promise<void> {
    try {
      const { email } = UserClient.current().signOn;
      await analytics.logEvent(name, {
        action,
        ...(email && { user: email }),
        store: SettingsClient.get('STORE')?.Loja?.id || 'Sem loja',
        eventDate: new Date().toISOString(),
        ...params,
      });
    } catch (error) {
      console.error('Error when log on Analytics: ', error);
    }
  },
};
