import { median, milliseconds } from './statistics';

/** A line of the table that `npm run bench` prints. */
export interface Figure {
  what: string;
  app: string;
  /** The bare page shell, measured in the same way. */
  shell: string;
  goal: string;
  /** Whether the goal is met. A figure that only explains another one has no goal. */
  isMet?: boolean;
}

/** What each run took, in the order in which they ran. */
export interface Runs {
  app: number[];
  shell: number[];
}

/**
 * A figure that is judged by how many times longer the app takes than the bare page shell. Milliseconds alone depend on
 * the machine, and on what else it does: the shell feels that as much as the app.
 */
export function besideShell(what: string, { app, shell }: Runs, mostTimes: number): Figure {
  const times = median(app.map((time, run) => time / (shell[run] ?? Number.NaN)));
  return {
    what,
    app: milliseconds(median(app)),
    shell: milliseconds(median(shell)),
    goal: `at most ${mostTimes} times the shell (now ${times.toFixed(2)})`,
    isMet: times <= mostTimes,
  };
}

const HEADINGS = { what: '', app: 'app', shell: 'bare shell', goal: 'goal' };

export function table(figures: Figure[]): string {
  const rows = [HEADINGS, ...figures];
  const width = (name: keyof typeof HEADINGS) => Math.max(...rows.map((row) => row[name].length));
  const [what, app, shell] = [width('what'), width('app'), width('shell')];
  const verdict = ({ isMet }: Partial<Figure>) =>
    isMet === undefined ? ' ' : isMet ? '✓' : '✗ missed';
  return rows
    .map(
      (row) =>
        `${row.what.padEnd(what)}  ${row.app.padStart(app)}  ${row.shell.padStart(shell)}  ${row.goal.padEnd(width('goal'))}  ${verdict(row)}`,
    )
    .join('\n');
}
