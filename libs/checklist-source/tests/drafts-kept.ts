import type { Page } from '@sandbox/test';

/** How many answers that aren't saved yet are on the device, or their photos; no screen tells when they are. */
export const draftsKept = (page: Page, what: 'documents' | 'files') =>
  page.evaluate(
    (what) =>
      new Promise<number>((resolve, reject) => {
        const opening = indexedDB.open('cd_drafts');
        opening.onerror = reject;
        opening.onsuccess = () => {
          const db = opening.result;
          const count = db.transaction(what).objectStore(what).count();
          count.onerror = reject;
          count.onsuccess = () => {
            db.close();
            resolve(count.result);
          };
        };
      }),
    what,
  );
