import type { Page } from '@playwright/test';

/** How much the app has in a store of one of its databases, which may be deleted meanwhile; no screen tells. */
export const countStored = (page: Page, name: string, store: string) =>
  page.evaluate(
    ([name, store]) =>
      new Promise<number>((resolve) => {
        const nothing = () => resolve(0);
        const opening = indexedDB.open(name);
        // One that isn't there is left to the app to make.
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
