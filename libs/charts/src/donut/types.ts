import type { Slice } from '../arcs';

export interface ColumnTitles {
  col1?: string;
  col2?: string;
  col3?: string;
}

export interface DonutProps {
  series: Slice[];
  /** Writes the total and the values of the legend; without it they stay empty. */
  format?(value: number): string;
  width?: string | number;
  thickness?: number;
  /** The large text in the middle. */
  centre: string;
  /** Three columns under their titles, or plain lines without any. */
  legend?: ColumnTitles | 'lines';
  /** A tap on a row of the legend takes its slice out of the ring. */
  clickToHide?: boolean;
  loading?: boolean;
}
