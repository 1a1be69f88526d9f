import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { median, milliseconds } from '../statistics';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const RUNS = 5;
/** Milliseconds that a call takes on a poor line. */
const CALL_TIME = 400;
const MOST_CALLS = 3;

/** Runs in the page, before all else. `window.figuresAfter` becomes the time after which the page shows the text. */
function watchFigures(text: string) {
  const look = () => {
    if (window.shows(text)) Object.assign(window, { figuresAfter: performance.now() });
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

async function untilFigures(browser: Browser, sandbox: Sandbox, latency: number): Promise<number> {
  sandbox.setLatency(latency);
  const page = await UnwatchedPage.open(browser, sandbox);
  await page.beforeAll(`(${watchFigures})('tarefas pendentes')`);
  await page.goto('/');
  const time = await page.until<number>('window.figuresAfter');
  await page.close();
  sandbox.setLatency(0);
  return time;
}

/**
 * Counts the calls that wait for one another before the home screen can tell how many tasks are pending. The figures
 * come later by `CALL_TIME` for each of these calls.
 */
export const measureFirstFigures: Measurement = async ({ browser, app }) => {
  const times = { near: [] as number[], far: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    times.near.push(await untilFigures(browser, app, 0));
    times.far.push(await untilFigures(browser, app, CALL_TIME));
  }
  const [near, far] = [median(times.near), median(times.far)];
  const calls = Math.round((far - near) / CALL_TIME);
  return [
    {
      what: `calls in a row up to the first figures, at ${CALL_TIME} ms a call (${milliseconds(far)})`,
      app: String(calls),
      shell: '',
      goal: `at most ${MOST_CALLS}`,
      isMet: calls <= MOST_CALLS,
    },
  ];
};
