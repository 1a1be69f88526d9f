import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { compareWithShell, type Runs } from '../bench-result';
import { LowOverheadPage } from '../low-overhead-page';
import type { Measurement } from '../measurement';
import { PHONE_SLOWDOWN } from '../phone-context';
import { measureShellStart } from '../start-page';

const RUNS = 3;
/** A report may take this many times as long as the shell's start, so 4 s on a quiet machine. */
const MAX_RATIO = 20;

interface Metrics {
  metrics: { name: string; value: number }[];
}

/**
 * Makes a PDF of what a busy store had to adjust in the last days. Only the processor's work for the page is counted,
 * and multiplied: the time that passes on a slowed page depends on other programs, too.
 */
async function measureReportTime(browser: Browser, app: Sandbox): Promise<number> {
  const page = await LowOverheadPage.open(browser, app);
  await page.send('Performance.enable', { timeDomain: 'threadTicks' });
  const getWorkedSeconds = async () => {
    const { metrics } = await page.send<Metrics>('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN;
  };
  await page.goto('/');
  await page.tap('Gestão');
  await page.tap('Ajuste de Estoque');
  await page.waitFor(`/ por resolver/.test(document.body.textContent)`);

  const isBusy = `document.body.textContent.includes('Gerando...')`;
  const before = await getWorkedSeconds();
  await page.tap('Relatório');
  await page.waitFor(isBusy);
  await page.waitFor(`!${isBusy}`);
  const seconds = (await getWorkedSeconds()) - before;
  await page.close();
  return PHONE_SLOWDOWN * seconds * 1000;
}

export const measureReport: Measurement = async ({ browser, app, pageShell }) => {
  const runs: Runs = { app: [], pageShell: [] };
  for (let run = 0; run < RUNS; run++) {
    runs.pageShell.push(await measureShellStart(browser, pageShell));
    runs.app.push(await measureReportTime(browser, app));
  }
  return [
    compareWithShell('a report of more than 2,000 adjustments, slowed 4 times', runs, MAX_RATIO),
  ];
};
