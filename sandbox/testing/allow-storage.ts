import type { Page } from '@playwright/test';

/** Lets the device run out of room for what the app keeps under this key, or find some again. A reload ends it. */
export const allowStorage = (page: Page, key: string, hasRoom: boolean): Promise<void> =>
  page.evaluate(
    ([key, hasRoom]) => {
      const { setItem } = Storage.prototype;
      Object.defineProperty(localStorage, 'setItem', {
        configurable: true,
        value(name: string, text: string) {
          // The device puts a prefix before each key.
          if (!hasRoom && name.endsWith(key)) throw new DOMException('Full', 'QuotaExceededError');
          setItem.call(localStorage, name, text);
        },
      });
    },
    [key, hasRoom] as const,
  );
