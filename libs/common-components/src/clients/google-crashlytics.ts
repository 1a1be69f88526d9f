import { reportError } from '@mobile/platform';
import UserClient from './user-client';

/** Sends errors that nothing caught. Callers don't wait for it, and it never fails them. */
class GoogleCrashlytics {
  /** @param domain the app or tool in which the error came up */
  async setLogEvent(error: Error, domain: string): Promise<void> {
    const { email, userPrincipalName, sAMAccountName, name } = UserClient.getUserDetail();
    await reportError(error, domain, email ?? userPrincipalName ?? sAMAccountName ?? name);
  }
}

export default new GoogleCrashlytics();
