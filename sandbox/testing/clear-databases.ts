import type { Page } from '@playwright/test';

/**
 * What Android does under the running app once the phone has run short of room: each open database hears that it was
 * closed, and is gone.
 */
export async function clearDatabases(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const { origin } = new URL(page.url());
  await session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' });
  await session.detach();
}
