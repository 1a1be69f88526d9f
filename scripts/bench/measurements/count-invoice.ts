import type { Browser, Page } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { deliveries } from '../../../sandbox/services/receiving/deliveries';
import { createInvoiceItems } from '../../../sandbox/services/receiving/invoice-items';
import { Phone } from '../../../sandbox/testing/phone';
import { compareWithShell } from '../bench-result';
import { LONG_LISTS } from '../long-list';
import { measureUntilShown } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { createPhoneContext, PHONE_SLOWDOWN } from '../phone-context';

const RUNS = 7;
/** The app may take this many times as long as the shell, so 100 ms on a quiet machine. */
const MAX_RATIO = 1;

/** Replaces `isTextVisible`, which waits until a page has faded in: the camera reads as soon as its page is there. */
function showsWhileFading(text: string): boolean {
  const pages = document.querySelectorAll('ion-router-outlet > .ion-page:not(.ion-page-hidden)');
  return [...pages].some((it) => it.textContent?.includes(text));
}

async function slowDown(page: Page): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setCPUThrottlingRate', { rate: PHONE_SLOWDOWN });
}

/** Gives the time from each count to the next scan, while the service doesn't answer. */
async function countLastProducts(browser: Browser, app: Sandbox): Promise<number[]> {
  const { longest } = deliveries;
  const items = createInvoiceItems(longest);
  // Only these are counted as they are invoiced, in whole pieces: weights have decimals, and packs are taken apart.
  const uncounted = items.filter((it) => it.basicMeasurementUnit === 'UN').slice(-RUNS);
  // As the app saves its counts.
  const counted = items
    .filter((it) => !uncounted.includes(it))
    .map(({ sku: [sku], ...it }) => ({
      ...it,
      sku: Number(sku),
      countedItemQuantity: it.invoiceItemQuantity,
    }));
  app.mockResponse('GET /find', { body: { data: counted }, times: 1 });

  const context = await createPhoneContext(browser, app);
  await context.addInitScript({ content: `window.isTextVisible = ${showsWhileFading}` });
  const page = await context.newPage();
  const phone = new Phone(page, 'android');
  await phone.install(context);
  await page.goto('/receiving-merchandise');
  await page.getByPlaceholder('Número do pedido').fill(longest.order);
  await page.getByPlaceholder('Número da nota fiscal').fill(longest.number);
  const savedCounts = page.waitForResponse(/\/find\//);
  await page.getByRole('button', { name: 'Buscar' }).click();
  await savedCounts;
  const answerAgain = app.mockResponse('GET /find', { failure: 'no response' });
  await slowDown(page);
  await page.getByRole('button', { name: 'Contar' }).click();

  const times: number[] = [];
  for (const { refs: codes, invoiceItemQuantity } of uncounted) {
    await phone.scan(String(codes[0]));
    await page.getByLabel('Quantidade').fill(String(Number.parseInt(invoiceItemQuantity, 10)));
    const next = page.getByRole('button', { name: 'Contar próximo' });
    times.push(await measureUntilShown(page, 'Posicione o código', () => next.click(), 'click'));
  }
  answerAgain();
  await context.close();
  return times;
}

/** For comparison: the time from a tap to the shell's list. */
async function openListOnShell(browser: Browser, pageShell: Sandbox): Promise<number[]> {
  const { address, buttonText, rowText } = LONG_LISTS.pageShell;
  const context = await createPhoneContext(browser, pageShell);
  const page = await context.newPage();
  await page.goto(address);
  await slowDown(page);
  const list = page.getByRole('button', { name: buttonText });
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    times.push(await measureUntilShown(page, rowText, () => list.click(), 'click'));
    // The same button closes the list.
    await list.click();
  }
  await context.close();
  return times;
}

export const measureCounting: Measurement = async ({ browser, app, pageShell }) => {
  const runs = {
    app: await countLastProducts(browser, app),
    pageShell: await openListOnShell(browser, pageShell),
  };
  return [
    compareWithShell(
      'from a counted product to the next scan, 300 lines and no answer, slowed 4 times',
      runs,
      MAX_RATIO,
    ),
  ];
};
