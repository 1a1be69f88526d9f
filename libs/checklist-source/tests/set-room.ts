import type { Page } from '@sandbox/test';

/**
 * Makes the device full, or gives it room again. A reload of the page also gives it room. On a full device, the first
 * write closes the database, and no database can be opened.
 */
export const setRoom = (page: Page, hasRoom: boolean): Promise<void> =>
  page.evaluate((hasRoom) => {
    const store = IDBObjectStore.prototype as IDBObjectStore & { write?: IDBObjectStore['put'] };
    const factory = IDBFactory.prototype as IDBFactory & { start?: IDBFactory['open'] };
    // `write` and `start` keep the browser's own methods for the time when there is room again.
    store.write ??= store.put;
    factory.start ??= factory.open;
    const refuse = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
    store.put = hasRoom
      ? store.write
      : function (this: IDBObjectStore) {
          const { db } = this.transaction;
          db.close();
          setTimeout(() => db.dispatchEvent(new Event('close')));
          return refuse();
        };
    factory.open = hasRoom ? factory.start : refuse;
  }, hasRoom);
