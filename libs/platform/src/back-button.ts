import { App } from '@capacitor/app';
import { isNativePhone } from './device';

let claimed = false;

/**
 * Without a listener of the app's own, Android's back button steps back in the web view's history, past every handler.
 * With one, the page gets its "backbutton" event, from which the page shell makes its own.
 */
export function claimBackButton(): void {
  if (claimed || !isNativePhone()) return;
  claimed = true;
  void App.addListener('backButton', () => undefined);
}
