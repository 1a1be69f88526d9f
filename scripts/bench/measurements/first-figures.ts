import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { LowOverheadPage } from '../low-overhead-page';
import type { Measurement } from '../measurement';
import { formatMs, median } from '../statistics';

const RUNS = 5;
/** What a request takes on a poor line. */
const LATENCY_MS = 400;
const MAX_SEQUENTIAL_REQUESTS = 3;

/**
 * Runs in the page, before all else. `window.figuresAfter` becomes the time after which the page shows the text.
 * `LowOverheadPage` has put `isTextVisible` there.
 */
function watchForFigures(text: string) {
  const check = () => {
    if (window.isTextVisible(text)) Object.assign(window, { figuresAfter: performance.now() });
    else requestAnimationFrame(check);
  };
  requestAnimationFrame(check);
}

async function measureUntilFigures(
  browser: Browser,
  app: Sandbox,
  latency: number,
): Promise<number> {
  app.setLatency(latency);
  const page = await LowOverheadPage.open(browser, app);
  await page.addInitScript(`(${watchForFigures})('tarefas pendentes')`);
  await page.goto('/');
  const time = await page.waitFor<number>('window.figuresAfter');
  await page.close();
  app.setLatency(0);
  return time;
}

/**
 * Counts the calls that wait for one another before the home screen can tell how many tasks are pending. The figures
 * come later by `LATENCY_MS` for each of these calls.
 */
export const measureFirstFigures: Measurement = async ({ browser, app }) => {
  const times = { near: [] as number[], far: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    times.near.push(await measureUntilFigures(browser, app, 0));
    times.far.push(await measureUntilFigures(browser, app, LATENCY_MS));
  }
  const [near, far] = [median(times.near), median(times.far)];
  const calls = Math.round((far - near) / LATENCY_MS);
  return [
    {
      label: `calls in a row up to the first figures, at ${LATENCY_MS} ms a call (${formatMs(far)})`,
      app: String(calls),
      pageShell: '',
      goal: `at most ${MAX_SEQUENTIAL_REQUESTS}`,
      isMet: calls <= MAX_SEQUENTIAL_REQUESTS,
    },
  ];
};
