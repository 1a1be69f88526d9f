import { PHONE_SLOWDOWN } from '../device';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const MOST_SECONDS = 5;

interface Metrics {
  metrics: { name: string; value: number }[];
}

/**
 * Makes a PDF of what a busy store had to adjust in the last days. Only the processor's work for the page is counted:
 * the time that passes depends on other programs, too.
 */
export const measureReport: Measurement = async ({ browser, app }) => {
  const page = await UnwatchedPage.open(browser, app);
  await page.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await page.send<Metrics>('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN;
  };
  await page.goto('/');
  await page.tap('Gestão');
  await page.tap('Ajuste de Estoque');
  await page.until(`/ por resolver/.test(document.body.textContent)`);

  const isBusy = `document.body.textContent.includes('Gerando...')`;
  const before = await worked();
  await page.tap('Relatório');
  await page.until(isBusy);
  await page.until(`!${isBusy}`);
  const seconds = PHONE_SLOWDOWN * ((await worked()) - before);
  await page.close();
  return [
    {
      what: 'a report of more than 2,000 adjustments, slowed 4 times',
      app: `${seconds.toFixed(1)} s`,
      shell: '',
      goal: `at most ${MOST_SECONDS} s`,
      isMet: seconds <= MOST_SECONDS,
    },
  ];
};
