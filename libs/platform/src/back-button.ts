import { App } from '@capacitor/app';

/**
 * Android's back button. Without a listener the phone goes back in the page's history by itself; with one, the page
 * also gets its own "backbutton" event. Gives what ends the listening.
 */
export function onBackButton(listener: () => void = () => undefined): () => void {
  const handle = App.addListener('backButton', listener);
  return () => void handle.then((it) => it.remove());
}
