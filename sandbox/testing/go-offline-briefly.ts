import type { Page } from '@playwright/test';

/**
 * Tells the app that it was offline for an instant, whereupon it asks for much anew. The network itself stays on:
 * switching it off and on would now and then break those very calls.
 */
export const goOfflineBriefly = (page: Page): Promise<void> =>
  page.evaluate(() => {
    for (const event of ['offline', 'online']) window.dispatchEvent(new Event(event));
  });
