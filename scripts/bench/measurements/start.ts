import { gzipSync } from 'node:zlib';
import { compareWithShell } from '../bench-result';
import type { Measurement } from '../measurement';
import { type PageStart, startPage } from '../start-page';
import { formatMs, median } from '../statistics';

const RUNS = 21;
const MAX_KILOBYTES = 216;
/** The app may take this many times as long as the shell. */
const MAX_RATIO = 1.4;

/** The size of the scripts as they are sent, in kilobytes. */
async function measureSize(scripts: string[]): Promise<number> {
  const bodies = await Promise.all(
    scripts.map(async (address) => (await fetch(address)).arrayBuffer()),
  );
  return bodies.reduce((sum, body) => sum + gzipSync(new Uint8Array(body)).length, 0) / 1000;
}

export const measureStart: Measurement = async ({ browser, app, pageShell }) => {
  const starts = { app: [] as PageStart[], pageShell: [] as PageStart[] };
  // App and shell take turns, and are compared turn by turn: whatever else the machine does slows both.
  for (let run = 0; run < RUNS; run++) {
    starts.pageShell.push(await startPage(browser, pageShell, ['Lista']));
    // The home screen shows the tools at once, and the tasks when the rights are known.
    starts.app.push(await startPage(browser, app, ['Ferramentas', 'Central de Tarefas']));
  }
  // Every start loads the same scripts.
  const weightOf = ([first]: PageStart[]) => measureSize(first?.scripts ?? []);
  const [weight, shellWeight] = [await weightOf(starts.app), await weightOf(starts.pageShell)];
  const timesOf = (runs: PageStart[], text = 0) => runs.map(({ shownAt }) => shownAt[text] ?? 0);
  const toHome = { app: timesOf(starts.app), pageShell: timesOf(starts.pageShell) };
  return [
    {
      label: 'scripts up to the home screen, gzipped',
      app: `${Math.round(weight)} kB`,
      pageShell: `${Math.round(shellWeight)} kB`,
      goal: `at most ${MAX_KILOBYTES} kB`,
      isMet: weight <= MAX_KILOBYTES,
    },
    compareWithShell('start to a usable home screen, slowed 4 times', toHome, MAX_RATIO),
    {
      label: "  … to the day's work, once the services told the rights",
      app: formatMs(median(timesOf(starts.app, 1))),
      pageShell: '',
      goal: '',
    },
  ];
};
