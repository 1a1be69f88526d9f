import type { Locator, Page } from '@playwright/test';

/**
 * Two phones to type on: one whose keyboard leaves little of the page in sight, and one where it leaves enough. In px.
 */
export const PHONES_WITH_KEYBOARD = {
  'a small phone': { width: 320, height: 568, keyboard: 260 },
  'a usual phone': { width: 390, height: 844, keyboard: 336 },
};

/**
 * Raises a phone's keyboard over the page, which keeps its size; with 0 px it goes away. An iPhone that was in another
 * app doesn't always tell the page.
 */
export const showKeyboard = (
  page: Page,
  height: number,
  { notifiesPage = true } = {},
): Promise<void> =>
  page.evaluate(
    ({ height, notifiesPage }) => {
      const { visualViewport } = window;
      if (!visualViewport) return;
      const get = () => window.innerHeight - height;
      Object.defineProperty(visualViewport, 'height', { configurable: true, get });
      if (notifiesPage) visualViewport.dispatchEvent(new Event('resize'));
    },
    { height, notifiesPage },
  );

/** Whether nothing lies over a field: no header, button or notice. */
export const isUncovered = (field: Locator): Promise<boolean> =>
  field.evaluate((element) => {
    const { left, top, bottom, width } = element.getBoundingClientRect();
    return [top + 4, bottom - 4].every(
      (y) => document.elementFromPoint(left + width / 2, y) === element,
    );
  });
