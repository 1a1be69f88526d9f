import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { compareWithShell, type Runs } from '../bench-result';
import { LONG_LISTS } from '../long-list';
import { LowOverheadPage } from '../low-overhead-page';
import { measureTap } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { pauseLikeUser } from '../pause-like-user';
import { PHONE_SLOWDOWN } from '../phone-context';

const RUNS = 11;
/** The first opening may take this many times as long as on the shell: 350 ms on a quiet machine. */
const MAX_RATIO_FIRST = 2.45;
/** The same for a list that was open before: 100 ms. */
const MAX_RATIO_AGAIN = 0.83;

interface Opening {
  first: number;
  again: number;
}

/** Opens the list by the card of the restocking tasks and a section. Then goes back, and opens it again. */
async function measureApp(browser: Browser, app: Sandbox): Promise<Opening> {
  const { buttonText, rowText } = LONG_LISTS.app;
  const page = await LowOverheadPage.open(browser, app);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  await page.waitFor(`/\\d{4} tarefas pendentes/.test(document.body?.textContent)`);
  await page.tap('Central de Tarefas');
  await pauseLikeUser();
  const sections = await measureTap(page, 'Reabastecimento', buttonText);
  await pauseLikeUser();
  const rows = await measureTap(page, buttonText, rowText);
  await page.evaluate('history.back()');
  await pauseLikeUser();
  const again = await measureTap(page, buttonText, rowText);
  await page.close();
  return { first: sections + rows, again };
}

async function measureShell(browser: Browser, pageShell: Sandbox): Promise<Opening> {
  const { address, buttonText, rowText } = LONG_LISTS.pageShell;
  const page = await LowOverheadPage.open(browser, pageShell);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  const first = await measureTap(page, buttonText, rowText);
  // The same button closes the list.
  await page.tap(buttonText);
  const again = await measureTap(page, buttonText, rowText);
  await page.close();
  return { first, again };
}

export const measureOpeningList: Measurement = async ({ browser, app, pageShell }) => {
  const first: Runs = { app: [], pageShell: [] };
  const again: Runs = { app: [], pageShell: [] };
  for (let run = 0; run < RUNS; run++) {
    const opening = {
      app: await measureApp(browser, app),
      pageShell: await measureShell(browser, pageShell),
    };
    for (const where of ['app', 'pageShell'] as const) {
      first[where].push(opening[where].first);
      again[where].push(opening[where].again);
    }
  }
  return [
    compareWithShell(
      'a list of 1,000 tasks for the first time, its code to load, slowed 4 times',
      first,
      MAX_RATIO_FIRST,
    ),
    compareWithShell('that list again, slowed 4 times', again, MAX_RATIO_AGAIN),
  ];
};
