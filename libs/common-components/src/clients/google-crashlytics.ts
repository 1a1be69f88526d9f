import { crashReports } from '@mobile/platform';
import ErrorStackParser from 'error-stack-parser';
import UserClient from './user-client';

/** Sends errors that nothing caught. Callers don't wait for it, and it never fails them. */
class GoogleCrashlytics {
  async setLogEvent(error: Error, domain: string): Promise<void> {
    try {
      const { email, userPrincipalName, sAMAccountName, name } = UserClient.getUserDetail();
      const user = email ?? userPrincipalName ?? sAMAccountName ?? name;
      if (user) {
        await crashReports.setUserId(user);
        await crashReports.setCustomKey('user_id', user);
      }
      await crashReports.setCustomKey('domain', domain);
      const { stacktrace } = error as { stacktrace?: unknown };
      await crashReports.recordException(
        `${error.message} - ${stacktrace ? JSON.stringify(stacktrace) : ''}`,
        ErrorStackParser.parse(error),
      );
    } catch (failure) {
      console.error('An error has occurred trying to send error to Crashlytics', failure);
    }
  }
}

export default new GoogleCrashlytics();
