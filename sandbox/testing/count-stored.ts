import type { Page } from '@playwright/test';

/** How many records a store of one of the app's databases has: none, if the database was deleted meanwhile. */
export const countStored = (page: Page, name: string, store: string) =>
  page.evaluate(
    ([name, store]) =>
      new Promise<number>((resolve) => {
        const nothing = () => resolve(0);
        const opening = indexedDB.open(name);
        // If the database isn't there, opening it would make a new one. Only the app may do that.
        opening.onupgradeneeded = () => opening.transaction?.abort();
        opening.onerror = nothing;
        opening.onsuccess = () => {
          const database = opening.result;
          database.onclose = nothing;
          const reading = database.transaction(store);
          reading.onabort = nothing;
          const count = reading.objectStore(store).count();
          count.onsuccess = () => {
            database.close();
            resolve(count.result);
          };
        };
      }),
    [name, store] as const,
  );
