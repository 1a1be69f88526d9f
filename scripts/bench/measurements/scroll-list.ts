import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE } from '../device';
import { LIST, type LongList } from '../long-list';
import { milliseconds, quantile } from '../statistics';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const FRAME = 34;
const SHARE = 0.95;

/** Runs in the page: `window.frames` becomes what each frame took. */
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
  await page.slowDown(PHONE);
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
  const frame = await scroll(browser, app, LIST.app);
  return [
    {
      what: 'scrolling it: 95 of 100 frames within, slowed 4 times',
      app: milliseconds(frame),
      shell: milliseconds(await scroll(browser, shell, LIST.shell)),
      goal: `at most ${FRAME} ms`,
      isMet: frame <= FRAME,
    },
  ];
};
