/** One line of a table. */
export interface TableRow {
  cells: string[];
  /** From this cell on they are titles: bold, on grey. */
  titlesFrom?: number;
}

export type Font = 'regular' | 'bold';

export const fontOf = ({ titlesFrom }: TableRow): Font =>
  titlesFrom === undefined ? 'regular' : 'bold';
