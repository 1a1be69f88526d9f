import type { Page } from '@playwright/test';

declare global {
  interface Window {
    loseDatabases?(): void;
  }
}

/**
 * An iPhone keeps a web view's databases in a process of their own, and may end that process while the app sleeps. All
 * open databases close then, and no frame that was there can open one again. Call `prepareDatabaseLoss` before the app
 * opens. It gives a function that plays the end of the process.
 */
export async function prepareDatabaseLoss(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript(playLoss);
  return () =>
    page.evaluate(() => {
      for (let at = 0; at < window.length; at++) window[at]?.loseDatabases?.();
      window.loseDatabases?.();
    });
}

/** Runs in each frame, before anything opens a database there. */
function playLoss() {
  const { open } = IDBFactory.prototype;
  const opened: IDBDatabase[] = [];
  let isLost = false;

  function refuse(): IDBOpenDBRequest {
    const words = 'Connection to Indexed Database server lost. Refresh the page to try again';
    const error = new DOMException(words, 'UnknownError');
    const request = Object.assign(new EventTarget(), { error }) as IDBOpenDBRequest;
    request.addEventListener('error', (event) => request.onerror?.(event));
    setTimeout(() => request.dispatchEvent(new Event('error')));
    return request;
  }

  IDBFactory.prototype.open = function (...asked) {
    if (isLost) return refuse();
    const request = open.apply(this, asked);
    request.addEventListener('success', () => opened.push(request.result));
    return request;
  };
  window.loseDatabases = () => {
    isLost = true;
    for (const database of opened) {
      database.close();
      database.dispatchEvent(new Event('close'));
    }
  };
}
