import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { LIST } from '../long-list';
import { look } from '../look';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const OPENINGS = 20;
/** The share by which the memory may grow. */
const MOST_GROWTH = 0.1;

/** Each module's card, and what its first screen says. */
const MODULES = [
  ['Reabastecimento', 'Reabastecimento'],
  ['Alerta de Mercadoria sem Venda', 'Alerta de Mercadoria sem Venda'],
  ['Alerta Perda de Venda', 'Alerta de Perda de Venda'],
  ['Alerta de Ruptura de E-commerce', 'Alerta de Ruptura de E-commerce'],
  ['Ajuste de Estoque', 'Ajuste de Estoque'],
] as const;

/** Bytes that are still in use once all that can go is gone. */
async function usedMemory(page: UnwatchedPage): Promise<number> {
  await page.send('HeapProfiler.collectGarbage');
  const { usedSize } = await page.send<{ usedSize: number }>('Runtime.getHeapUsage');
  return usedSize;
}

/** By how much the memory has grown after so many openings, each left again. */
async function growth(page: UnwatchedPage, openAndLeave: (round: number) => Promise<void>) {
  // What every later opening uses again, such as code, is no growth.
  for (let round = 0; round < MODULES.length; round++) await openAndLeave(round);
  const before = await usedMemory(page);
  for (let round = 0; round < OPENINGS; round++) await openAndLeave(round);
  const after = await usedMemory(page);
  await page.close();
  return after / before - 1;
}

async function inApp(browser: Browser, app: Sandbox) {
  const page = await UnwatchedPage.open(browser, app);
  await page.goto('/');
  await page.tap('Central de Tarefas');
  await look();
  return growth(page, async (round) => {
    const [card, title] = MODULES[round % MODULES.length] ?? MODULES[0];
    await page.tap(card);
    await look();
    await page.until(`location.pathname.startsWith('/task/') && window.shows('${title}')`);
    await page.evaluate('history.back()');
    await look();
  });
}

async function onShell(browser: Browser, shell: Sandbox) {
  const page = await UnwatchedPage.open(browser, shell);
  await page.goto(LIST.shell.address);
  return growth(page, async () => {
    // Opens the list, and closes it.
    await page.tap(LIST.shell.button);
    await page.tap(LIST.shell.button);
  });
}

const percent = (share: number) => `${share < 0 ? '' : '+'}${Math.round(share * 100)} %`;

export const measureMemory: Measurement = async ({ browser, app, shell }) => {
  const grown = await inApp(browser, app);
  return [
    {
      what: `memory after opening and leaving ${OPENINGS} modules`,
      app: percent(grown),
      shell: percent(await onShell(browser, shell)),
      goal: `at most ${percent(MOST_GROWTH)}`,
      isMet: grown <= MOST_GROWTH,
    },
  ];
};
