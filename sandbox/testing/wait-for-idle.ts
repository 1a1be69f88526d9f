import type { Page } from '@playwright/test';
import type { Sandbox } from '../index';

/** Enough for the app to draw a response and send the requests that follow from it, however slow the machine is. */
const QUIET_FRAMES = 30;
const FRAMES_PER_CHECK = 5;

/**
 * Waits until all calls are answered and the app makes no more. Whatever an answer leads to is on screen then, so that
 * a test can say that something is not. The browser's own "network idle" comes only once for each page that is loaded.
 */
export async function waitForIdle(page: Page, sandbox: Sandbox): Promise<void> {
  let requestCount = sandbox.received().length;
  let quietFrames = 0;
  while (quietFrames < QUIET_FRAMES) {
    const wasPending = sandbox.hasPendingRequests();
    await page.evaluate(async (frames) => {
      for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame);
    }, FRAMES_PER_CHECK);
    const newCount = sandbox.received().length;
    quietFrames =
      wasPending || sandbox.hasPendingRequests() || newCount > requestCount
        ? 0
        : quietFrames + FRAMES_PER_CHECK;
    requestCount = newCount;
  }
}
