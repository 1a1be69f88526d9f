import type { Page } from '@sandbox/test';

/** Whether the device has room for checklists and answers; until the page is loaded anew. */
export const setRoom = (page: Page, hasRoom: boolean): Promise<void> =>
  page.evaluate((hasRoom) => {
    const store = IDBObjectStore.prototype as IDBObjectStore & { write?: IDBObjectStore['put'] };
    store.write ??= store.put;
    const refuse = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
    store.put = hasRoom ? store.write : refuse;
  }, hasRoom);
