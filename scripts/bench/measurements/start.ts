import { gzipSync } from 'node:zlib';
import { besideShell } from '../figure';
import { type Start, start } from '../start-page';
import { median, milliseconds } from '../statistics';
import type { Measurement } from '../world';

const RUNS = 21;
const MOST_KILOBYTES = 216;
/** The app may take this many times as long as the page shell. */
const MOST_TIMES = 1.4;

/** The size of the scripts as they are sent, in kilobytes. */
async function weigh(scripts: string[]): Promise<number> {
  const bodies = await Promise.all(
    scripts.map(async (address) => (await fetch(address)).arrayBuffer()),
  );
  return bodies.reduce((sum, body) => sum + gzipSync(new Uint8Array(body)).length, 0) / 1000;
}

export const measureStart: Measurement = async ({ browser, app, shell }) => {
  const starts = { app: [] as Start[], shell: [] as Start[] };
  // App and shell take turns, and are compared turn by turn: whatever else the machine does slows both.
  for (let run = 0; run < RUNS; run++) {
    starts.shell.push(await start(browser, shell, ['Lista']));
    // The home screen shows the tools at once, and the tasks when the rights are known.
    starts.app.push(await start(browser, app, ['Ferramentas', 'Central de Tarefas']));
  }
  const weightOf = ([first]: Start[]) => weigh(first?.scripts ?? []);
  const [weight, shellWeight] = [await weightOf(starts.app), await weightOf(starts.shell)];
  const timesOf = (runs: Start[], frame = 0) => runs.map(({ frames }) => frames[frame] ?? 0);
  const toHome = { app: timesOf(starts.app), shell: timesOf(starts.shell) };
  return [
    {
      what: 'scripts up to the home screen, gzipped',
      app: `${Math.round(weight)} kB`,
      shell: `${Math.round(shellWeight)} kB`,
      goal: `at most ${MOST_KILOBYTES} kB`,
      isMet: weight <= MOST_KILOBYTES,
    },
    besideShell('start to a usable home screen, slowed 4 times', toHome, MOST_TIMES),
    {
      what: "  … to the day's work, once the services told the rights",
      app: milliseconds(median(timesOf(starts.app, 1))),
      shell: '',
      goal: '',
    },
  ];
};
