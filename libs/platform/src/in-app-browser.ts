import {
  DefaultAndroidWebViewOptions,
  DefaultiOSWebViewOptions,
  DefaultWebViewOptions,
  InAppBrowser,
  iOSViewStyle,
} from '@capacitor/inappbrowser';
import { isNativePhone } from './device';

// The toolbar stays: on an iPhone, its close button is the only way out.
const VIEW_OPTIONS = {
  ...DefaultWebViewOptions,
  showURL: false,
  showNavigationButtons: false,
  closeButtonText: 'Fechar',
  // The app must stay awake under the page, to notice when the page is done, and close it. Android freezes the app if
  // the page runs in a process of its own, an iPhone if the page covers the whole screen.
  android: { ...DefaultAndroidWebViewOptions, isIsolated: false },
  iOS: { ...DefaultiOSWebViewOptions, viewStyle: iOSViewStyle.PAGE_SHEET },
};

/** Opens a foreign page over the app, on phones. There can be only one at a time. */
export const inAppBrowser = {
  /** @param fresh without the cookies and the cache of earlier visits */
  open: (url: string, { fresh = false } = {}): Promise<void> =>
    InAppBrowser.openInWebView({
      url,
      options: { ...VIEW_OPTIONS, clearCache: fresh, clearSessionCache: fresh },
    }),
  close: (): Promise<void> => InAppBrowser.close(),
  /** Calls back with the address of each page that has loaded. The returned function ends the calls. */
  onPage(listener: (url: string) => void): () => void {
    const handle = InAppBrowser.addListener('browserPageNavigationCompleted', ({ url }) =>
      listener(url ?? ''),
    );
    return () => void handle.then((subscription) => subscription.remove());
  },
};

/** Opens a foreign page in a window beside the app, in browsers. Gives nothing if the browser allows no window. */
export const openPopup = (url: string): Window | null =>
  window.open(
    url,
    '_blank',
    'toolbar=yes,scrollbars=yes,resizable=yes,top=100,left=500,width=500,height=600',
  );

export async function openInBrowser(url: string): Promise<void> {
  if (isNativePhone()) await InAppBrowser.openInExternalBrowser({ url });
  else window.open(url, '_blank', 'noopener');
}
