import {
  DefaultAndroidWebViewOptions,
  DefaultiOSWebViewOptions,
  DefaultWebViewOptions,
  InAppBrowser,
  iOSViewStyle,
} from '@capacitor/inappbrowser';
import { isNativePhone } from './device';

// The toolbar holds the close button, the only way out on an iPhone.
const BARE = {
  ...DefaultWebViewOptions,
  showURL: false,
  showNavigationButtons: false,
  closeButtonText: 'Fechar',
  // The app must stay awake under the page: nobody else hears what it brings, nor closes it. Android freezes an app whose
  // page runs in a process of its own, and an iPhone one that a page over the full screen takes out of sight.
  android: { ...DefaultAndroidWebViewOptions, isIsolated: false },
  iOS: { ...DefaultiOSWebViewOptions, viewStyle: iOSViewStyle.PAGE_SHEET },
};

/** A phone's window for a foreign page, over the app; one at a time. */
export const inAppBrowser = {
  /** @param fresh without the cookies and the cache of earlier visits */
  open: (url: string, { fresh = false } = {}): Promise<void> =>
    InAppBrowser.openInWebView({
      url,
      options: { ...BARE, clearCache: fresh, clearSessionCache: fresh },
    }),
  close: (): Promise<void> => InAppBrowser.close(),
  /** Calls back with the address of every page that has loaded; gives what ends the listening. */
  onPage(listener: (url: string) => void): () => void {
    const handle = InAppBrowser.addListener('browserPageNavigationCompleted', ({ url }) =>
      listener(url ?? ''),
    );
    return () => void handle.then((it) => it.remove());
  },
};

/** A browser's window for a foreign page, beside the app. Nothing where the browser allows none. */
export const openPopup = (url: string): Window | null =>
  window.open(
    url,
    '_blank',
    'toolbar=yes,scrollbars=yes,resizable=yes,top=100,left=500,width=500,height=600',
  );

/** Leaves the page to the browser that the person uses otherwise. */
export async function openOutside(url: string): Promise<void> {
  if (isNativePhone()) await InAppBrowser.openInExternalBrowser({ url });
  else window.open(url, '_blank', 'noopener');
}
