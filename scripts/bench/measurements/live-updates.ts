import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { LIST, type LongList } from '../long-list';
import { look } from '../look';
import { milliseconds } from '../statistics';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

/** Milliseconds for which live updates may keep the page from answering a tap. */
const LONGEST_BLOCK = 50;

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

async function longestBlock(
  browser: Browser,
  sandbox: Sandbox,
  { address, button, row }: LongList,
  meanwhile: () => Promise<unknown>,
) {
  const page = await UnwatchedPage.open(browser, sandbox);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await tapUntilShown(page, button, row);
  await look();
  await page.evaluate(`(${noteBlocks})()`);
  await meanwhile();
  const longest = await page.until<number>('window.longest');
  await page.close();
  return longest;
}

const waitASecond = () => new Promise((resolve) => setTimeout(resolve, 1000));

export const measureLiveUpdates: Measurement = async ({ browser, app, shell }) => {
  const longest = await longestBlock(browser, app, LIST.app, () => app.colleague.hurry(300));
  return [
    {
      what: '300 live updates in a second on a list of 1,000 tasks: longest block, slowed 4 times',
      app: milliseconds(longest),
      shell: milliseconds(await longestBlock(browser, shell, LIST.shell, waitASecond)),
      goal: `at most ${LONGEST_BLOCK} ms`,
      isMet: longest <= LONGEST_BLOCK,
    },
  ];
};
