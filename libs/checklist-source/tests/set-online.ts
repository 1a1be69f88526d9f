import type { Page, Phone } from '@sandbox/test';

/** Takes the phone offline or back online, and lets the app know. */
export async function setOnline(page: Page, phone: Phone, isOnline: boolean): Promise<void> {
  await page.context().setOffline(!isOnline);
  phone.mockPlugin('Network.getStatus', { connected: isOnline });
  await phone.emit('networkStatusChange', { connected: isOnline });
}
