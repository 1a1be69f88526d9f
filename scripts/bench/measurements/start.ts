import { gzipSync } from 'node:zlib';
import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { besideShell } from '../figure';
import { median, milliseconds } from '../statistics';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const RUNS = 21;
const MOST_KILOBYTES = 216;
/** The app may take this many times as long as the page shell. */
const MOST_TIMES = 1.4;

interface Start {
  /** The times at which the page first showed each of the texts. */
  frames: number[];
  /** Addresses of the scripts that the page had asked for when it showed the first text. */
  scripts: string[];
}

/** Runs in the page, before all else. `window.start` becomes a `Start` once the last text is shown. */
function watchFrames(texts: string[]) {
  const frames: number[] = [];
  const scriptsUntil = (time: number) =>
    performance
      .getEntriesByType('resource')
      .filter(({ name, startTime }) => /\.js$/.test(name) && startTime <= time)
      .map(({ name }) => name);
  // Asked after the frame, not before: a page becomes visible within the frame that draws it.
  const look = () =>
    window.drawn().then(() => {
      if (window.shows(texts[frames.length] ?? '')) frames.push(performance.now());
      if (frames.length < texts.length) requestAnimationFrame(look);
      else Object.assign(window, { start: { frames, scripts: scriptsUntil(frames[0] ?? 0) } });
    });
  requestAnimationFrame(look);
}

async function start(browser: Browser, sandbox: Sandbox, texts: string[]): Promise<Start> {
  const page = await UnwatchedPage.open(browser, sandbox);
  await page.beforeAll(`(${watchFrames})(${JSON.stringify(texts)})`);
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  const found = await page.until<Start>('window.start');
  await page.close();
  return found;
}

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
