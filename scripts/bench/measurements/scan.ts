import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { Phone } from '../../../sandbox/testing/phone';
import { compareWithShell } from '../bench-result';
import { LONG_LISTS } from '../long-list';
import { measureUntilShown } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { createPhoneContext } from '../phone-context';

const RUNS = 7;
/** The app may take this many times as long as the shell, so 50 ms on a quiet machine. */
const MAX_RATIO = 0.88;

/** Gives the time from each scan to the product's row in the list. */
async function scanProducts(browser: Browser, app: Sandbox): Promise<number[]> {
  const context = await createPhoneContext(browser, app);
  const page = await context.newPage();
  const phone = new Phone(page, 'android');
  await phone.install(context);
  await page.goto('/task/ae/tool/create');
  // The store surely has the products of its tasks.
  const productCodes = new Set(app.tasks({ store: 'B031' }).map(({ ean }) => String(ean)));
  const times: number[] = [];
  for (const code of [...productCodes].slice(0, RUNS)) {
    await page.getByRole('button', { name: 'Escanear código' }).click();
    await page.getByText('Posicione o código').waitFor();
    times.push(await measureUntilShown(page, code, () => phone.scan(code)));
  }
  await context.close();
  return times;
}

/** For comparison: the time from a tap to the shell's list. */
async function openListOnShell(browser: Browser, pageShell: Sandbox): Promise<number[]> {
  const context = await createPhoneContext(browser, pageShell);
  const page = await context.newPage();
  await page.goto(LONG_LISTS.pageShell.address);
  const button = page.getByRole('button', { name: LONG_LISTS.pageShell.buttonText });
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    times.push(await measureUntilShown(page, LONG_LISTS.pageShell.rowText, () => button.click()));
    // The same button closes the list.
    await button.click();
  }
  await context.close();
  return times;
}

export const measureScan: Measurement = async ({ browser, app, pageShell }) => {
  const runs = {
    app: await scanProducts(browser, app),
    pageShell: await openListOnShell(browser, pageShell),
  };
  return [
    compareWithShell("from a scan to its row, the service's answer included", runs, MAX_RATIO),
  ];
};
