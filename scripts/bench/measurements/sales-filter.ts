import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { compareWithShell, type Runs } from '../bench-result';
import { LONG_LISTS } from '../long-list';
import { LowOverheadPage } from '../low-overhead-page';
import { measureTap } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { pauseLikeUser } from '../pause-like-user';
import { PHONE_SLOWDOWN } from '../phone-context';

const RUNS = 7;
const STORES = 500;
/** The app may take this many times as long as the shell, so 100 ms on a quiet machine. */
const MAX_RATIO = 0.75;
/**
 * Every sales screen shows placeholders for so long after a change of its filters (`PLACEHOLDER_MS` in
 * libs/sales-module). That isn't counted.
 */
const PLACEHOLDER_MS = 1000;

/** The service gives the manager's few stores again and again. */
function mockManyStores(app: Sandbox): () => void {
  return app.mockResponse('POST /br/daily/store', {
    transform: (stores: { info: object }[]) =>
      Array.from({ length: STORES }, (_, index) => {
        const store = stores[index % stores.length];
        return { ...store, info: { ...store?.info, _id: index + 1 } };
      }),
  });
}

/** Gives the time from "Aplicar Filtros", with "Ver Por" changed to the margin, to the list with the margins. */
async function measureApp(browser: Browser, app: Sandbox): Promise<number> {
  const page = await LowOverheadPage.open(browser, app);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  await page.tap('Gestão');
  await page.tap('Vendas Online');
  await page.waitFor(`window.isTextVisible('Comparativo hora fechada')`);
  await pauseLikeUser();
  await page.evaluate(`document.querySelector('[aria-label="Abrir filtros"]').click()`);
  await page.tap('Ver Por');
  await pauseLikeUser();
  await page.evaluate(
    `[...document.querySelectorAll('[role=radio]')].find((it) => it.textContent === 'Margem').click()`,
  );
  await page.tap('Salvar');
  await pauseLikeUser();
  // Only margins are told in "pp".
  const time = await measureTap(page, 'Aplicar Filtros', 'pp');
  await page.close();
  return time - PLACEHOLDER_MS;
}

/** Gives the time in which the shell's list opens again: the app's list has been drawn before, too. */
async function measureShell(browser: Browser, pageShell: Sandbox): Promise<number> {
  const { address, buttonText, rowText } = LONG_LISTS.pageShell;
  const page = await LowOverheadPage.open(browser, pageShell);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await measureTap(page, buttonText, rowText);
  // The same button closes the list.
  await page.tap(buttonText);
  const time = await measureTap(page, buttonText, rowText);
  await page.close();
  return time;
}

export const measureSalesFilter: Measurement = async ({ browser, app, pageShell }) => {
  const stopFilling = mockManyStores(app);
  const runs: Runs = { app: [], pageShell: [] };
  for (let run = 0; run < RUNS; run++) {
    runs.app.push(await measureApp(browser, app));
    runs.pageShell.push(await measureShell(browser, pageShell));
  }
  stopFilling();
  return [
    compareWithShell(
      'another measure on a sales list of 500 stores, slowed 4 times',
      runs,
      MAX_RATIO,
    ),
  ];
};
