export interface LineSeries {
  /** Stands in the legend, and tells the series from the others. */
  seriesName: string;
  data: (number | string)[];
  lineColor: string;
  /** From the top of the area to its bottom. */
  gradientColor: [string, string];
  showDots?: boolean;
  /** Writes every value, that of the tapped dot, or none. */
  showValueOnDot?: 'default' | 'onClick' | 'none';
  /** The dots can be tapped. */
  dotOnClick?: boolean;
}

export interface LineChartProps {
  height: number;
  series: LineSeries[];
  xLabels: string[];
  lineThickness: number;
  guideLineColor: string;
  guideLineThickness: number;
  /** The newest values are always shown first. A change of this brings them back into view. */
  scrollToEnd?: boolean;
  /** A tap on an entry of the legend hides its line. */
  clickToHide?: boolean;
  /** The room for a label, in pixels. */
  xSpace?: number;
}

/** The dot that was tapped. */
export interface ActiveDot {
  seriesIndex: number;
  valueIndex: number;
}
