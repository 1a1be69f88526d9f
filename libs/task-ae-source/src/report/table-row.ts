/** One line of a table. */
export interface TableRow {
  cells: string[];
  /** The place of the first title. All cells from there on are titles: bold, on grey. */
  titlesFrom?: number;
}

export type Font = 'regular' | 'bold';

export const getFont = ({ titlesFrom }: TableRow): Font =>
  titlesFrom === undefined ? 'regular' : 'bold';
