import type { Page, Phone } from '@sandbox/test';

/** Takes the phone offline or back online, and lets the app know. */
export async function setLine(page: Page, phone: Phone, connected: boolean): Promise<void> {
  await page.context().setOffline(!connected);
  phone.mockPlugin('Network.getStatus', { connected });
  await phone.emit('networkStatusChange', { connected });
}
