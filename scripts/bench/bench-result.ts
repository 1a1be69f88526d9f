import { formatMs, median } from './statistics';

/** A line of the table that `npm run bench` prints. */
export interface BenchResult {
  label: string;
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
export function compareWithShell(
  label: string,
  { app, shell }: Runs,
  maxRatio: number,
): BenchResult {
  const ratio = median(app.map((time, run) => time / (shell[run] ?? Number.NaN)));
  return {
    label,
    app: formatMs(median(app)),
    shell: formatMs(median(shell)),
    goal: `at most ${maxRatio} times the shell (now ${ratio.toFixed(2)})`,
    isMet: ratio <= maxRatio,
  };
}

const HEADINGS = { label: '', app: 'app', shell: 'bare shell', goal: 'goal' };

export function formatTable(results: BenchResult[]): string {
  const rows = [HEADINGS, ...results];
  const width = (name: keyof typeof HEADINGS) => Math.max(...rows.map((row) => row[name].length));
  const [label, app, shell] = [width('label'), width('app'), width('shell')];
  const formatVerdict = ({ isMet }: Partial<BenchResult>) =>
    isMet === undefined ? ' ' : isMet ? '✓' : '✗ missed';
  return rows
    .map(
      (row) =>
        `${row.label.padEnd(label)}  ${row.app.padStart(app)}  ${row.shell.padStart(shell)}  ${row.goal.padEnd(width('goal'))}  ${formatVerdict(row)}`,
    )
    .join('\n');
}
