import type { Page } from '@playwright/test';
import type { Clock } from '../server/clock';

/**
 * Leaves the phone in a pocket until this time, and wakes it. Its clock has moved on, but no timer has run meanwhile.
 * Running the page's clock forward instead would run the timers, and they would do what the waking has to.
 */
export async function sleepUntil(page: Page, clock: Clock, until: string): Promise<void> {
  clock.set(until);
  await page.clock.setSystemTime(until);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
}
