import type { Page } from '@playwright/test';

declare global {
  interface Window {
    loseDatabases?(): void;
  }
}

/**
 * An iPhone keeps a web view's databases in a process of their own, and may end that process while the app sleeps. All
 * open databases close then, and no frame that was there can open one again. Call this before the app opens: it gives a
 * function that plays that end.
 */
export async function prepareDatabaseLoss(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript(installDatabaseLoss);
  return () =>
    page.evaluate(() => {
      for (let frame = 0; frame < window.length; frame++) window[frame]?.loseDatabases?.();
      window.loseDatabases?.();
    });
}

/** Runs in each frame, before anything opens a database there. */
function installDatabaseLoss() {
  const { open } = IDBFactory.prototype;
  const openDatabases: IDBDatabase[] = [];
  let isLost = false;

  function failToOpen(): IDBOpenDBRequest {
    const message = 'Connection to Indexed Database server lost. Refresh the page to try again';
    const error = new DOMException(message, 'UnknownError');
    const request = Object.assign(new EventTarget(), { error }) as IDBOpenDBRequest;
    request.addEventListener('error', (event) => request.onerror?.(event));
    setTimeout(() => request.dispatchEvent(new Event('error')));
    return request;
  }

  IDBFactory.prototype.open = function (...args) {
    if (isLost) return failToOpen();
    const request = open.apply(this, args);
    request.addEventListener('success', () => openDatabases.push(request.result));
    return request;
  };
  window.loseDatabases = () => {
    isLost = true;
    for (const database of openDatabases) {
      database.close();
      database.dispatchEvent(new Event('close'));
    }
  };
}
