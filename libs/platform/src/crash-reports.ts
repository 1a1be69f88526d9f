import { registerPlugin } from '@capacitor/core';
import type { FirebaseCrashlyticsPlugin, StackFrame } from '@capacitor-firebase/crashlytics';

type Reporting = Pick<FirebaseCrashlyticsPlugin, 'setUserId' | 'setCustomKey' | 'recordException'>;

/** There is no crash service for browsers, whose console has shown the error already. */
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
