/** One line of a table. */
export interface TableRow {
  cells: string[];
  /** The position of the first title. All cells from there on are titles, bold on grey; those before it are empty. */
  firstTitleCell?: number;
}

export type Font = 'regular' | 'bold';

export const getFont = ({ firstTitleCell }: TableRow): Font =>
  firstTitleCell === undefined ? 'regular' : 'bold';
