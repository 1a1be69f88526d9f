import type { Slice } from '../arcs';

/** The titles over the legend's columns. */
export interface LegendTitles {
  /** Over the labels. */
  col1?: string;
  /** Over the values. */
  col2?: string;
  /** Over the shares in percent. */
  col3?: string;
}

export interface DonutProps {
  series: Slice[];
  /** Writes the total and the values of the legend; without it they stay empty. */
  format?(value: number): string;
  /** Of the ring; "100%" of the room around it if absent. */
  width?: string | number;
  /** Of the ring, where its whole drawing is 42 wide; 3 if absent. */
  strokeWidth?: number;
  /** The large text in the middle. */
  centreText: string;
  /** Three columns under their titles, or plain lines without any. */
  legend?: LegendTitles | 'lines';
  /** A tap on a row of the legend takes its slice out of the ring. */
  clickToHide?: boolean;
  loading?: boolean;
}
