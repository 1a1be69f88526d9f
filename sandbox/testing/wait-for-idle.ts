import type { Page } from '@playwright/test';
import type { Sandbox } from '../index';

/** Enough frames for the app to draw an answer and make the calls that follow from it, however slow the machine is. */
const FRAMES = 30;
const STEP = 5;

/**
 * Waits until all calls are answered and the app makes no more. Whatever an answer leads to is on screen then, so that
 * a test can say that something is not. The browser's own "network idle" comes only once for each page that is loaded.
 */
export async function waitForIdle(page: Page, sandbox: Sandbox): Promise<void> {
  let asked = sandbox.received().length;
  let quietFrames = 0;
  while (quietFrames < FRAMES) {
    const wasAsked = sandbox.hasPendingRequests();
    await page.evaluate(async (frames) => {
      for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame);
    }, STEP);
    const now = sandbox.received().length;
    quietFrames = wasAsked || sandbox.hasPendingRequests() || now > asked ? 0 : quietFrames + STEP;
    asked = now;
  }
}
