import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { compareWithShell } from '../bench-result';
import { LONG_LISTS, type LongList } from '../long-list';
import { LowOverheadPage } from '../low-overhead-page';
import { measureTap } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { PHONE_SLOWDOWN } from '../phone-context';
import { quantile } from '../statistics';

/** For a frame, the app may take this many times as long as the page shell: 34 ms if the shell misses none. */
const MAX_RATIO = 2.04;
/** The share of frames that is judged: the few slowest ones don't count. */
const FRAME_QUANTILE = 0.95;

/** Runs in the page: `window.frameTimes` becomes the list of how long each frame took, in ms. */
function recordFrames() {
  const frames: number[] = [];
  Object.assign(window, { frameTimes: frames });
  let last = performance.now();
  const next = (now: number) => {
    frames.push(now - last);
    last = now;
    requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
}

async function measureScroll(
  browser: Browser,
  sandbox: Sandbox,
  { address, buttonText, rowText }: LongList,
) {
  const page = await LowOverheadPage.open(browser, sandbox);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await measureTap(page, buttonText, rowText);
  await page.evaluate(`(${recordFrames})()`);
  const finger = { x: 195, y: 600, yDistance: -450, speed: 2000, gestureSourceType: 'touch' };
  await page.send('Input.synthesizeScrollGesture', {
    ...finger,
    repeatCount: 15,
    repeatDelayMs: 50,
  });
  const frames = await page.waitFor<number[]>('window.frameTimes');
  await page.close();
  return quantile(frames, FRAME_QUANTILE);
}

export const measureScrolling: Measurement = async ({ browser, app, pageShell }) => {
  const runs = {
    app: [await measureScroll(browser, app, LONG_LISTS.app)],
    pageShell: [await measureScroll(browser, pageShell, LONG_LISTS.pageShell)],
  };
  return [
    compareWithShell(
      'scrolling a list of 1,000 tasks: 95 of 100 frames within, slowed 4 times',
      runs,
      MAX_RATIO,
    ),
  ];
};
