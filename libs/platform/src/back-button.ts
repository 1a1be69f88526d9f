import { App } from '@capacitor/app';
import { isNativePhone, platformName } from './device';
import { listenToEdgeSwipe } from './edge-swipe';

interface BackButtonEvent extends Event {
  detail: { register(priority: number, handler: (next: () => void) => void): void };
}

interface Handler {
  rank: number;
  run(): void;
}

/** Ionic asks the highest number first: its own dialogs have 100, its navigation 0. */
const PRIORITY = 10;
const handlers = new Set<Handler>();
let lastRank = 0;
let isClaimed = false;

/** Newer parts of the screen lie further up, and get higher ranks. */
export const nextBackButtonRank = (): number => ++lastRank;

/**
 * Of several handlers, only the one with the highest rank runs. The returned function removes the handler.
 * @param rank for a part of the screen that adds and removes its handler several times, and has to keep its place
 */
export function handleBackButton(run: () => void, rank = nextBackButtonRank()): () => void {
  claimBackButton();
  const handler = { rank, run };
  if (!handlers.size) document.addEventListener(eventName(), onBackButton);
  handlers.add(handler);
  return () => {
    handlers.delete(handler);
    if (!handlers.size) document.removeEventListener(eventName(), onBackButton);
  };
}

/**
 * Switches the phone's back button off until the returned function is called. For times in which taps do nothing
 * either.
 */
export const blockBackButton = (): (() => void) => handleBackButton(() => {});

/**
 * Ionic sends the first on phones. In browsers this app sends nothing, but the group wants the second to be heard
 * there.
 */
const eventName = () => (isNativePhone() ? 'ionBackButton' : 'backButton');

function onBackButton(event: Event) {
  (event as BackButtonEvent).detail.register(PRIORITY, () => {
    if (closeDialog()) return;
    const [top] = [...handlers].sort((a, b) => b.rank - a.rank);
    top?.run();
  });
}

/** Sends the Escape key to an open dialog, which then closes if it may. Tells whether there was a dialog. */
const closeDialog = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

/**
 * By default, Android's back button steps back in the web view's history and calls no handler. Once the app has a
 * listener of its own, Android sends the page a "backbutton" event instead, from which Ionic makes `ionBackButton`. An
 * iPhone has no such button, and people swipe.
 */
export function claimBackButton(): void {
  if (isClaimed || !isNativePhone()) return;
  isClaimed = true;
  void App.addListener('backButton', () => undefined);
  if (platformName() === 'ios') listenToEdgeSwipe(sendBackButton);
}

function sendBackButton(): void {
  // There, a swipe leads from tab to tab. Before the sign-in, other pages have the same address.
  const isHome = location.pathname === '/' && document.querySelector('ion-app') !== null;
  if (!isHome) document.dispatchEvent(new Event('backbutton'));
}
