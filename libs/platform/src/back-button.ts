import { App } from '@capacitor/app';
import { isNativePhone } from './device';

interface BackButtonEvent extends Event {
  detail: { register(priority: number, handler: (next: () => void) => void): void };
}

interface Handler {
  rank: number;
  run(): void;
}

const PRIORITY = 10;
const handlers = new Set<Handler>();
let lastRank = 0;
let claimed = false;

/** Ranks a part of the screen: what is made later lies further up, and gets a higher rank. */
export const nextBackButtonRank = (): number => ++lastRank;

/**
 * Handles the phone's back button. Of all handlers only the one with the highest rank runs. Gives what ends the
 * handling.
 * @param rank for a part of the screen that handles the button now and then, and stays where it is meanwhile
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

/** A browser has no such button: there only the page around the app can say that it was pressed. */
const eventName = () => (isNativePhone() ? 'ionBackButton' : 'backButton');

function onBackButton(event: Event) {
  (event as BackButtonEvent).detail.register(PRIORITY, () => {
    if (closeDialog()) return;
    const [top] = [...handlers].sort((a, b) => b.rank - a.rank);
    top?.run();
  });
}

/**
 * Hands the button to an open dialog, as the Escape key, and tells whether there was one. The dialog closes if it may
 * be closed.
 */
const closeDialog = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

/**
 * Without a listener of the app's own, Android's back button steps back in the web view's history, past every handler.
 * With one, the page gets its "backbutton" event, from which the page shell makes its own.
 */
export function claimBackButton(): void {
  if (claimed || !isNativePhone()) return;
  claimed = true;
  void App.addListener('backButton', () => undefined);
}
