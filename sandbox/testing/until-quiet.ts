import type { Page } from '@playwright/test';
import type { Sandbox } from '../index';

/** The app draws what came of an answer within them, and asks what follows from it. On a busy machine they take longer. */
const FRAMES = 30;

/**
 * Until the app has heard all and asks for nothing more: then a notice of what it has heard is there, if there is one.
 * The browser itself tells that only once for each page that it loads.
 */
export async function untilQuiet(page: Page, sandbox: Sandbox): Promise<void> {
  const asked = sandbox.received().length;
  // An answer that comes during the frames leaves too few of them to draw it.
  const isAsked = sandbox.isAsked();
  await page.evaluate(async (frames) => {
    for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame);
  }, FRAMES);
  if (isAsked || sandbox.received().length > asked) await untilQuiet(page, sandbox);
}
