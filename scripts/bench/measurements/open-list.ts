import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE } from '../device';
import { LIST } from '../long-list';
import { look } from '../look';
import { median, milliseconds } from '../statistics';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const RUNS = 7;
const FIRST = 350;
const AGAIN = 100;

interface Opening {
  first: number;
  again: number;
}

/** From the card of the kind to its sections, and from there to the rows, after a look at each screen. */
async function inApp(browser: Browser, app: Sandbox): Promise<Opening> {
  const { button, row } = LIST.app;
  const page = await UnwatchedPage.open(browser, app);
  await page.slowDown(PHONE);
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
  await page.slowDown(PHONE);
  await page.goto(address);
  const first = await tapUntilShown(page, button, row);
  await page.tap(button);
  const again = await tapUntilShown(page, button, row);
  await page.close();
  return { first, again };
}

export const measureOpeningList: Measurement = async ({ browser, app, shell }) => {
  const inBoth: { app: Opening; shell: Opening }[] = [];
  for (let run = 0; run < RUNS; run++) {
    inBoth.push({ app: await inApp(browser, app), shell: await onShell(browser, shell) });
  }
  const figure = (what: string, which: keyof Opening, goal: number) => {
    const time = median(inBoth.map(({ app }) => app[which]));
    return {
      what: `${what}, slowed 4 times`,
      app: milliseconds(time),
      shell: milliseconds(median(inBoth.map(({ shell }) => shell[which]))),
      goal: `at most ${goal} ms`,
      isMet: time <= goal,
    };
  };
  return [
    figure('a list of 1,000 tasks for the first time, its code to load', 'first', FIRST),
    figure('that list again', 'again', AGAIN),
  ];
};
