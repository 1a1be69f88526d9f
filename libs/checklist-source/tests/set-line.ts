import type { Page, Phone } from '@sandbox/test';

/** Whether the phone has a line, and knows it. */
export async function setLine(page: Page, phone: Phone, connected: boolean): Promise<void> {
  await page.context().setOffline(!connected);
  phone.on('Network.getStatus', { connected });
  await phone.fire('networkStatusChange', { connected });
}
