export interface LineSeries {
  /** Stands in the legend, and tells the series from the others. */
  seriesName: string;
  /** Texts have a decimal point. */
  data: (number | string)[];
  lineColor: string;
  /** From the top of the area to its bottom. */
  gradientColor: [string, string];
  showDots?: boolean;
  /** Writes every value, the tapped dot's, or none; none if absent. */
  showValueOnDot?: 'default' | 'onClick' | 'none';
  /** Dots can be tapped. */
  dotOnClick?: boolean;
}

export interface LineChartProps {
  /** Of the plot, in px. The labels and the legend stand below it. */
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
  /** The room for a label, in px; 50 if absent. */
  xSpace?: number;
}

/** The tapped dot, by its position among the shown lines. When its line is hidden, the next one has the mark. */
export interface ActiveDot {
  seriesIndex: number;
  valueIndex: number;
}
