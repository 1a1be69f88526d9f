import { registerPlugin } from '@capacitor/core';
import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';

type Logging = Pick<FirebaseAnalyticsPlugin, 'logEvent'>;

/** In browsers the app is only built and tried out, so nothing is logged there. */
const plugin = registerPlugin<Logging>('FirebaseAnalytics', { web: { logEvent: async () => {} } });

/** The statistics of what people use in the app. */
export const analytics = {
  logEvent: (name: string, params: Record<string, unknown>): Promise<void> =>
    plugin.logEvent({ name, params }),
};
