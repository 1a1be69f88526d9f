import { APP_ID } from './libs/secrets/config/settings.ts';

/** Read by Capacitor's command line, which makes the Android and iOS projects around the built pages. */
export default {
  appId: APP_ID,
  appName: 'Minha Murva',
  // `phones/make.mjs` names the folder with the pages that it has built.
  webDir: process.env.PAGES ?? 'dist',
  backgroundColor: '#ffffff',
  plugins: {
    // The page pads itself around notch and bars, from the first paint on, and is light whatever look the phone has.
    SystemBars: { initialViewportFitValueHint: 'cover', style: 'LIGHT' },
    // What arrives while the app is open goes into the phone's list without disturbing.
    PushNotifications: { presentationOptions: ['list'] },
  },
};
