import type { Page } from '@playwright/test';
import type { Clock } from '../server/clock';

/**
 * The phone lies in a pocket until then. Its clock has moved on when it wakes, and no timer has run meanwhile: run
 * forward, the timers would do beforehand what only the waking should.
 */
export async function sleep(page: Page, clock: Clock, until: string): Promise<void> {
  clock.set(until);
  await page.clock.setSystemTime(until);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
}
