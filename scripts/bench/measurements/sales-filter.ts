import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { besideShell, type Runs } from '../figure';
import { LIST } from '../long-list';
import { look } from '../look';
import { tapUntilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const RUNS = 7;
const STORES = 500;
/** The app may take at most this share of the shell's time. On a quiet machine that allows the app 100 ms. */
const MOST_TIMES = 0.75;
/**
 * After a change of its filters, every sales screen shows placeholders for this many milliseconds, however fast it is.
 * So they are subtracted from the measured time.
 */
const PULSE = 1000;

/** Has the service give the manager's few stores again and again, until they are many. */
function fillStores(app: Sandbox): () => void {
  return app.mockResponse('POST /br/daily/store', {
    transform: (stores: { info: object }[]) =>
      Array.from({ length: STORES }, (_, place) => {
        const store = stores[place % stores.length];
        return { ...store, info: { ...store?.info, _id: place + 1 } };
      }),
  });
}

/**
 * Changes the filter "Ver Por" of the sales list to another measure, the margin. Gives the time from "Aplicar Filtros" to
 * the list with the margins. Between the taps it waits as long as a person looks at the screen (`look`).
 */
async function inApp(browser: Browser, app: Sandbox): Promise<number> {
  const page = await UnwatchedPage.open(browser, app);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  await page.tap('Gestão');
  await page.tap('Vendas Online');
  await page.until(`window.shows('Comparativo hora fechada')`);
  // A user, too, reads each screen for a moment before the next tap.
  await look();
  await page.evaluate(`document.querySelector('[aria-label="Abrir filtros"]').click()`);
  await page.tap('Ver Por');
  await look();
  await page.evaluate(
    `[...document.querySelectorAll('[role=radio]')].find((it) => it.textContent === 'Margem').click()`,
  );
  await page.tap('Salvar');
  await look();
  // Only margins are told in "pp".
  const time = await tapUntilShown(page, 'Aplicar Filtros', 'pp');
  await page.close();
  return time - PULSE;
}

/**
 * Opens the shell's list, closes it by the same button, and gives the time that it takes to open again. The second
 * opening is the one to compare, because the app's list has been drawn before, too.
 */
async function onShell(browser: Browser, shell: Sandbox): Promise<number> {
  const { address, button, row } = LIST.shell;
  const page = await UnwatchedPage.open(browser, shell);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto(address);
  await tapUntilShown(page, button, row);
  // The same button takes the list away.
  await page.tap(button);
  const time = await tapUntilShown(page, button, row);
  await page.close();
  return time;
}

export const measureSalesFilter: Measurement = async ({ browser, app, shell }) => {
  const stopFilling = fillStores(app);
  const runs: Runs = { app: [], shell: [] };
  for (let run = 0; run < RUNS; run++) {
    runs.app.push(await inApp(browser, app));
    runs.shell.push(await onShell(browser, shell));
  }
  stopFilling();
  return [
    besideShell('another measure on a sales list of 500 stores, slowed 4 times', runs, MOST_TIMES),
  ];
};
