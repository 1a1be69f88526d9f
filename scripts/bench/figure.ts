export interface Figure {
  what: string;
  app: string;
  /** The bare page shell, measured in the same way. */
  shell: string;
  goal: string;
  /** Nothing where the figure only explains another. */
  isMet?: boolean;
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
