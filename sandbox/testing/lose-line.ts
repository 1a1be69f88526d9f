import type { Page } from '@playwright/test';

/**
 * A browser that is offline for an instant, after which the app asks for much anew. Switching the network itself off
 * and on would now and then take those calls down too.
 */
export const loseLine = (page: Page): Promise<void> =>
  page.evaluate(() => {
    for (const event of ['offline', 'online']) window.dispatchEvent(new Event(event));
  });
