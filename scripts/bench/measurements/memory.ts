import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { LONG_LISTS } from '../long-list';
import { LowOverheadPage } from '../low-overhead-page';
import type { Measurement } from '../measurement';
import { pauseLikeUser } from '../pause-like-user';

const OPENINGS = 20;
const MAX_GROWTH = 0.1;

/** Each module's card, and what its first screen says. */
const MODULES = [
  ['Reabastecimento', 'Reabastecimento'],
  ['Alerta de Mercadoria sem Venda', 'Alerta de Mercadoria sem Venda'],
  ['Alerta Perda de Venda', 'Alerta de Perda de Venda'],
  ['Alerta de Ruptura de E-commerce', 'Alerta de Ruptura de E-commerce'],
  ['Ajuste de Estoque', 'Ajuste de Estoque'],
] as const;

/** Bytes that are still in use once all that can go is gone. */
async function usedMemory(page: LowOverheadPage): Promise<number> {
  await page.send('HeapProfiler.collectGarbage');
  const { usedSize } = await page.send<{ usedSize: number }>('Runtime.getHeapUsage');
  return usedSize;
}

/** By how much the memory has grown after so many openings, each left again. */
async function measureGrowth(
  page: LowOverheadPage,
  openAndLeave: (round: number) => Promise<void>,
) {
  // What every later opening uses again, such as code, is no growth.
  for (let round = 0; round < MODULES.length; round++) await openAndLeave(round);
  const before = await usedMemory(page);
  for (let round = 0; round < OPENINGS; round++) await openAndLeave(round);
  const after = await usedMemory(page);
  await page.close();
  return after / before - 1;
}

async function measureApp(browser: Browser, app: Sandbox) {
  const page = await LowOverheadPage.open(browser, app);
  await page.goto('/');
  await page.tap('Central de Tarefas');
  await pauseLikeUser();
  return measureGrowth(page, async (round) => {
    const [card, title] = MODULES[round % MODULES.length] ?? MODULES[0];
    await page.tap(card);
    await pauseLikeUser();
    await page.waitFor(
      `location.pathname.startsWith('/task/') && window.isTextVisible('${title}')`,
    );
    await page.evaluate('history.back()');
    await pauseLikeUser();
  });
}

async function measureShell(browser: Browser, pageShell: Sandbox) {
  const page = await LowOverheadPage.open(browser, pageShell);
  await page.goto(LONG_LISTS.pageShell.address);
  return measureGrowth(page, async () => {
    // Opens the list, and closes it.
    await page.tap(LONG_LISTS.pageShell.buttonText);
    await page.tap(LONG_LISTS.pageShell.buttonText);
  });
}

const percent = (share: number) => `${share < 0 ? '' : '+'}${Math.round(share * 100)} %`;

export const measureMemory: Measurement = async ({ browser, app, pageShell }) => {
  const grown = await measureApp(browser, app);
  return [
    {
      label: `memory after opening and leaving ${OPENINGS} modules`,
      app: percent(grown),
      pageShell: percent(await measureShell(browser, pageShell)),
      goal: `at most ${percent(MAX_GROWTH)}`,
      isMet: grown <= MAX_GROWTH,
    },
  ];
};
