import type { Page } from '@playwright/test';

/** How much the app has in a store of one of its databases; no screen tells. */
export const countStored = (page: Page, name: string, store: string) =>
  page.evaluate(
    async ([name, store]) => {
      // Opened, one that isn't there would be made.
      if (!(await indexedDB.databases()).some((database) => database.name === name)) return 0;
      return new Promise<number>((resolve, reject) => {
        const opening = indexedDB.open(name);
        opening.onerror = reject;
        opening.onsuccess = () => {
          const database = opening.result;
          const count = database.transaction(store).objectStore(store).count();
          count.onerror = reject;
          count.onsuccess = () => {
            database.close();
            resolve(count.result);
          };
        };
      });
    },
    [name, store] as const,
  );
