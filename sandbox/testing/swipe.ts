import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

/** Drags a finger over the page, from the first point over the others to the last, in small steps as a finger moves. */
export async function dragFinger(page: Page, start: Point, ...points: Point[]): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', start);
  let from = start;
  for (const to of points) {
    const dx = to.x - from.x;
    const dy = to.y - from.y;
    for (let step = 1; step <= 10; step++) {
      await send('touchMove', { x: from.x + (dx * step) / 10, y: from.y + (dy * step) / 10 });
    }
    from = to;
  }
  await send('touchEnd');
  await session.detach();
}

export const swipe = (page: Page, from: Point, dx: number, dy = 0): Promise<void> =>
  dragFinger(page, from, { x: from.x + dx, y: from.y + dy });
