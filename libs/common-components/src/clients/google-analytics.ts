import { analytics, platformName } from '@mobile/platform';
import UserClient from './user-client';

/** Sends usage events. Callers don't wait for it, and it never fails them. */
class GoogleAnalytics {
  async setLogEvent(
    name: string,
    action: 'CLICK' | 'VIEW',
    store?: string,
    params?: Record<string, unknown>,
  ): Promise<void> {
    try {
      const user = UserClient.getUserDetail();
      const email = user.email ?? user.userPrincipalName;
      await analytics.logEvent(name, {
        action,
        user: email ?? user.sAMAccountName ?? user.name ?? 'Não informado',
        store,
        eventDate: new Date().toISOString(),
        email: email ?? 'Email não informado',
        ad: user.sAMAccountName ?? 'AD não informado',
        name: user.cn ?? 'Nome de usuário não informado',
        so: platformName(),
        title: user.title ?? 'Não informado',
        department: user.department ?? 'Não informado',
        ...params,
      });
    } catch (error) {
      console.error('Error when log on Analytics: ', error);
    }
  }
}

export default new GoogleAnalytics();
