import type { Page } from '@playwright/test';

/**
 * What Android does when the phone runs short of room: it deletes the databases under the running app. Each open one is
 * told that it was closed.
 */
export async function clearDatabases(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const { origin } = new URL(page.url());
  await session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' });
  await session.detach();
}
