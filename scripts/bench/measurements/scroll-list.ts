import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { besideShell } from '../figure';
import { LIST, type LongList } from '../long-list';
import { quantile } from '../statistics';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

/** For a frame, the app may take this many times as long as the page shell: 34 ms if the shell misses none. */
const MOST_TIMES = 2.04;
/** The share of frames that is judged: the few slowest ones don't count. */
const SHARE = 0.95;

/** Runs in the page: `window.noted` becomes the list of times that the frames took. */
function noteFrames() {
  const frames: number[] = [];
  Object.assign(window, { noted: frames });
  let last = performance.now();
  const next = (now: number) => {
    frames.push(now - last);
    last = now;
    requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
}

async function scroll(browser: Browser, sandbox: Sandbox, { address, button, row }: LongList) {
  const page = await UnwatchedPage.open(browser, sandbox);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await tapUntilShown(page, button, row);
  await page.evaluate(`(${noteFrames})()`);
  const finger = { x: 195, y: 600, yDistance: -450, speed: 2000, gestureSourceType: 'touch' };
  await page.send('Input.synthesizeScrollGesture', {
    ...finger,
    repeatCount: 15,
    repeatDelayMs: 50,
  });
  const frames = await page.until<number[]>('window.noted');
  await page.close();
  return quantile(frames, SHARE);
}

export const measureScrolling: Measurement = async ({ browser, app, shell }) => {
  const runs = {
    app: [await scroll(browser, app, LIST.app)],
    shell: [await scroll(browser, shell, LIST.shell)],
  };
  return [
    besideShell(
      'scrolling a list of 1,000 tasks: 95 of 100 frames within, slowed 4 times',
      runs,
      MOST_TIMES,
    ),
  ];
};
