import type { Page } from '@playwright/test';

/** Drags a finger over the page, in small steps as a finger moves. */
export async function swipe(
  page: Page,
  from: { x: number; y: number },
  dx: number,
  dy = 0,
): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', progress = 0) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd' ? [] : [{ x: from.x + dx * progress, y: from.y + dy * progress }],
    });
  await send('touchStart');
  for (let step = 1; step <= 10; step++) await send('touchMove', step / 10);
  await send('touchEnd');
  await session.detach();
}
