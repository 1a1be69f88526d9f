import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { besideShell, type Runs } from '../figure';
import { LIST } from '../long-list';
import { look } from '../look';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const RUNS = 11;
/** For the first opening, the app may take this many times as long as the page shell: 350 ms on a quiet machine. */
const MOST_TIMES_FIRST = 2.45;
/**
 * For a list that was open before, the app may take this share of the shell's time. On a quiet machine that allows the
 * app 100 ms.
 */
const MOST_TIMES_AGAIN = 0.83;

interface Opening {
  first: number;
  again: number;
}

/**
 * Opens the list as a user does: from the card of the restocking tasks to their sections, and from a section to the rows.
 * Then goes back, and opens the rows again.
 */
async function inApp(browser: Browser, app: Sandbox): Promise<Opening> {
  const { button, row } = LIST.app;
  const page = await UnwatchedPage.open(browser, app);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  await page.until(`/\\d{4} tarefas pendentes/.test(document.body?.textContent)`);
  await page.tap('Central de Tarefas');
  await look();
  const sections = await tapUntilShown(page, 'Reabastecimento', button);
  await look();
  const rows = await tapUntilShown(page, button, row);
  await page.evaluate('history.back()');
  const again = await tapUntilShown(page, button, row);
  await page.close();
  return { first: sections + rows, again };
}

async function onShell(browser: Browser, shell: Sandbox): Promise<Opening> {
  const { address, button, row } = LIST.shell;
  const page = await UnwatchedPage.open(browser, shell);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  const first = await tapUntilShown(page, button, row);
  // The same button closes the list.
  await page.tap(button);
  const again = await tapUntilShown(page, button, row);
  await page.close();
  return { first, again };
}

export const measureOpeningList: Measurement = async ({ browser, app, shell }) => {
  const first: Runs = { app: [], shell: [] };
  const again: Runs = { app: [], shell: [] };
  for (let run = 0; run < RUNS; run++) {
    const opening = { app: await inApp(browser, app), shell: await onShell(browser, shell) };
    for (const where of ['app', 'shell'] as const) {
      first[where].push(opening[where].first);
      again[where].push(opening[where].again);
    }
  }
  return [
    besideShell(
      'a list of 1,000 tasks for the first time, its code to load, slowed 4 times',
      first,
      MOST_TIMES_FIRST,
    ),
    besideShell('that list again, slowed 4 times', again, MOST_TIMES_AGAIN),
  ];
};
