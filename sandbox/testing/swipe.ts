import type { Page } from '@playwright/test';

/** Drags a finger over the page, in small steps as a finger moves. */
export async function swipe(
  page: Page,
  from: { x: number; y: number },
  dx: number,
  dy = 0,
): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) =>
    phone.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: from.x + dx * part, y: from.y + dy * part }],
    });
  await send('touchStart');
  for (let step = 1; step <= 10; step++) await send('touchMove', step / 10);
  await send('touchEnd');
  await phone.detach();
}
