import { registerPlugin } from '@capacitor/core';
import type { FirebaseCrashlyticsPlugin, StackFrame } from '@capacitor-firebase/crashlytics';
import ErrorStackParser from 'error-stack-parser';

type Reporting = Pick<FirebaseCrashlyticsPlugin, 'setUserId' | 'setCustomKey' | 'recordException'>;

/** Browsers have no crash service. Their console has shown the error. */
const plugin = registerPlugin<Reporting>('FirebaseCrashlytics', {
  web: {
    setUserId: async () => {},
    setCustomKey: async () => {},
    recordException: async () => {},
  },
});

export const crashReports = {
  setUserId: (userId: string): Promise<void> => plugin.setUserId({ userId }),
  setCustomKey: (key: string, value: string): Promise<void> =>
    plugin.setCustomKey({ key, value, type: 'string' }),
  recordException: (message: string, stacktrace: StackFrame[]): Promise<void> =>
    plugin.recordException({ message, stacktrace }),
};

/**
 * Nobody waits for the report, and it never fails its caller.
 * @param error may bring a `stacktrace` of its own, which is reported with its message
 * @param domain the place it comes from, such as "search-nfe"
 */
export async function reportError(
  error: Error & { stacktrace?: unknown },
  domain: string,
  user?: string,
): Promise<void> {
  try {
    if (user) {
      await crashReports.setUserId(user);
      await crashReports.setCustomKey('user_id', user);
    }
    await crashReports.setCustomKey('domain', domain);
    const { name, message, stack, stacktrace } = error;
    await crashReports.recordException(
      `${message} - ${stacktrace ? JSON.stringify(stacktrace) : ''}`,
      // Without `stacktrace`, which the parser would take for an old Opera's. It finds no frames there, but without any
      // stack it fails.
      ErrorStackParser.parse(stack ? { name, message, stack } : error),
    );
  } catch (failure) {
    console.error('An error has occurred trying to send error to Crashlytics', failure);
  }
}
