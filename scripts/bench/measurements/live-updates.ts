import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { besideShell, type Runs } from '../figure';
import { LIST } from '../long-list';
import { look } from '../look';
import { startShell } from '../start-page';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

/**
 * Live updates may keep the page from answering a tap for this share of the time that the page shell takes to start:
 * 50 ms on a quiet machine.
 */
const MOST_TIMES = 0.24;
const RUNS = 5;

/**
 * Runs in the page: `window.longest` becomes the longest time for which nothing else could run. The page sends itself
 * one message after the other, and while it is busy the next one comes late.
 */
function noteBlocks() {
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

async function longestBlock(browser: Browser, app: Sandbox): Promise<number> {
  const { address, button, row } = LIST.app;
  const page = await UnwatchedPage.open(browser, app);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await tapUntilShown(page, button, row);
  await look();
  await page.evaluate(`(${noteBlocks})()`);
  await app.colleague.updateManyTasks(300);
  const longest = await page.until<number>('window.longest');
  await page.close();
  return longest;
}

export const measureLiveUpdates: Measurement = async ({ browser, app, shell }) => {
  const runs: Runs = { app: [], shell: [] };
  for (let run = 0; run < RUNS; run++) {
    runs.shell.push(await startShell(browser, shell));
    runs.app.push(await longestBlock(browser, app));
  }
  return [
    besideShell(
      '300 live updates in a second on a list of 1,000 tasks: longest block, slowed 4 times',
      runs,
      MOST_TIMES,
    ),
  ];
};
