import type { Page } from '@sandbox/test';

/** Whether the device has room for checklists and answers, which lie apart from what other pages keep. */
export async function setRoom(page: Page, hasRoom: boolean): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Storage.overrideQuotaForOrigin', {
    origin: new URL(page.url()).origin,
    // Without a size the device has the room that it really has.
    ...(!hasRoom && { quotaSize: 1 }),
  });
}
