import type { Page } from '@playwright/test';

/** How many records a store of one of the app's databases has: none, if the database was deleted meanwhile. */
export const countStored = (page: Page, name: string, store: string) =>
  page.evaluate(
    ([name, store]) =>
      new Promise<number>((resolve) => {
        const resolveEmpty = () => resolve(0);
        const openRequest = indexedDB.open(name);
        // If the database isn't there, opening it would make a new one. Only the app may do that.
        openRequest.onupgradeneeded = () => openRequest.transaction?.abort();
        openRequest.onerror = resolveEmpty;
        openRequest.onsuccess = () => {
          const database = openRequest.result;
          database.onclose = resolveEmpty;
          const transaction = database.transaction(store);
          transaction.onabort = resolveEmpty;
          const count = transaction.objectStore(store).count();
          count.onsuccess = () => {
            database.close();
            resolve(count.result);
          };
        };
      }),
    [name, store] as const,
  );
