import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { compareWithShell, type Runs } from '../bench-result';
import { LONG_LISTS } from '../long-list';
import { LowOverheadPage } from '../low-overhead-page';
import { measureTap } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { pauseLikeUser } from '../pause-like-user';
import { PHONE_SLOWDOWN } from '../phone-context';
import { measureShellStart } from '../start-page';

/** A tap may have to wait this many times as long as the shell's start takes: 50 ms on a quiet machine. */
const MAX_RATIO = 0.24;
const RUNS = 5;

/**
 * Runs in the page: `window.longest` becomes the longest time for which nothing else could run. The page sends itself
 * one message after the other, and while it is busy the next one comes late.
 */
function recordBlocks() {
  const { port1, port2 } = new MessageChannel();
  let last = performance.now();
  Object.assign(window, { longest: 0 });
  port1.onmessage = () => {
    const now = performance.now();
    Object.assign(window, {
      longest: Math.max((window as unknown as { longest: number }).longest, now - last),
    });
    last = now;
    port2.postMessage(undefined);
  };
  port2.postMessage(undefined);
}

async function measureLongestBlock(browser: Browser, app: Sandbox): Promise<number> {
  const { address, buttonText, rowText } = LONG_LISTS.app;
  const page = await LowOverheadPage.open(browser, app);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await measureTap(page, buttonText, rowText);
  await pauseLikeUser();
  await page.evaluate(`(${recordBlocks})()`);
  await app.colleague.updateManyTasks(300);
  // It took a second to send them all. A page that still works on them answers once it is done.
  const longest = await page.waitFor<number>('window.longest');
  await page.close();
  return longest;
}

export const measureLiveUpdates: Measurement = async ({ browser, app, pageShell }) => {
  const runs: Runs = { app: [], pageShell: [] };
  for (let run = 0; run < RUNS; run++) {
    runs.pageShell.push(await measureShellStart(browser, pageShell));
    runs.app.push(await measureLongestBlock(browser, app));
  }
  return [
    compareWithShell(
      '300 live updates in a second on a list of 1,000 tasks: longest block, slowed 4 times',
      runs,
      MAX_RATIO,
    ),
  ];
};
