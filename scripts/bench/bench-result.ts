import { formatMs, median } from './statistics';

/** A line of the table that `npm run bench` prints. */
export interface BenchResult {
  label: string;
  app: string;
  /** The bare page shell, measured in the same way. */
  pageShell: string;
  goal: string;
  /** Whether the goal is met. A figure that only explains another one has no goal. */
  isMet?: boolean;
}

/** What each run took, in the order in which they ran. */
export interface Runs {
  app: number[];
  pageShell: number[];
}

/**
 * A figure that is judged by how many times longer the app takes than the bare page shell. Milliseconds alone depend on
 * the machine, and on what else it does: the shell feels that as much as the app.
 */
export function compareWithShell(
  label: string,
  { app, pageShell }: Runs,
  maxRatio: number,
): BenchResult {
  const ratio = median(app.map((time, run) => time / (pageShell[run] ?? Number.NaN)));
  return {
    label,
    app: formatMs(median(app)),
    pageShell: formatMs(median(pageShell)),
    goal: `at most ${maxRatio} times the shell (now ${ratio.toFixed(2)})`,
    isMet: ratio <= maxRatio,
  };
}

const HEADINGS = { label: '', app: 'app', pageShell: 'bare shell', goal: 'goal' };

export function formatTable(results: BenchResult[]): string {
  const rows = [HEADINGS, ...results];
  const width = (name: keyof typeof HEADINGS) => Math.max(...rows.map((row) => row[name].length));
  const [label, app, pageShell] = [width('label'), width('app'), width('pageShell')];
  const formatVerdict = ({ isMet }: Partial<BenchResult>) =>
    isMet === undefined ? ' ' : isMet ? '✓' : '✗ missed';
  return rows
    .map(
      (row) =>
        `${row.label.padEnd(label)}  ${row.app.padStart(app)}  ${row.pageShell.padStart(pageShell)}  ${row.goal.padEnd(width('goal'))}  ${formatVerdict(row)}`,
    )
    .join('\n');
}
