import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../sandbox';
import { LowOverheadPage } from './low-overhead-page';
import { PHONE_SLOWDOWN } from './phone-context';

export interface PageStart {
  /** The times at which the page first showed each of the texts. */
  shownAt: number[];
  /** Addresses of the scripts that the page had asked for when it showed the first text. */
  scripts: string[];
}

/** Runs in the page, before all else. `window.start` becomes a `PageStart` once the last text is shown. */
function watchFrames(texts: string[]) {
  const shownAt: number[] = [];
  const scriptsUntil = (time: number) =>
    performance
      .getEntriesByType('resource')
      .filter(({ name, startTime }) => /\.js$/.test(name) && startTime <= time)
      .map(({ name }) => name);
  // Asked after the paint: until then, the page that this frame shows counts as hidden.
  const check = () =>
    window.waitForPaint().then(() => {
      if (window.isTextVisible(texts[shownAt.length] ?? '')) shownAt.push(performance.now());
      if (shownAt.length < texts.length) requestAnimationFrame(check);
      else Object.assign(window, { start: { shownAt, scripts: scriptsUntil(shownAt[0] ?? 0) } });
    });
  requestAnimationFrame(check);
}

/** Opens a page from nothing, until it has shown all of the texts. */
export async function startPage(
  browser: Browser,
  sandbox: Sandbox,
  texts: string[],
): Promise<PageStart> {
  const page = await LowOverheadPage.open(browser, sandbox);
  await page.addInitScript(`(${watchFrames})(${JSON.stringify(texts)})`);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  const found = await page.waitFor<PageStart>('window.start');
  await page.close();
  return found;
}

/** In milliseconds: the yardstick for what the bare page can't do itself, such as live updates. */
export async function measureShellStart(browser: Browser, pageShell: Sandbox): Promise<number> {
  const { shownAt } = await startPage(browser, pageShell, ['Lista']);
  return shownAt[0] ?? Number.NaN;
}
