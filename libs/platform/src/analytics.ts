import { registerPlugin } from '@capacitor/core';
import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';

type Logging = Pick<FirebaseAnalyticsPlugin, 'logEvent'>;

/** A browser is where the app is built and tried out: its events count for nobody. */
const plugin = registerPlugin<Logging>('FirebaseAnalytics', { web: { logEvent: async () => {} } });

/** The statistics of what people use in the app. */
export const analytics = {
  logEvent: (name: string, params: Record<string, unknown>): Promise<void> =>
    plugin.logEvent({ name, params }),
};
