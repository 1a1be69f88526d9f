export interface LineSeries {
  /** Stands in the legend, and tells the series from the others. */
  seriesName: string;
  data: (number | string)[];
  lineColor: string;
  /** From the top of the area to its bottom. */
  gradientColor: [string, string];
  showDots?: boolean;
  showValueOnDot?: 'default' | 'onClick' | 'none';
  dotOnClick?: boolean;
}

export interface LineChartProps {
  height: number;
  series: LineSeries[];
  xLabels: string[];
  lineThickness: number;
  guideLineColor: string;
  guideLineThickness: number;
  scrollToEnd?: boolean;
  clickToHide?: boolean;
  /** The room for a label, in pixels. */
  xSpace?: number;
}

/** The dot that was tapped, by the positions of its series and its value. */
export interface ActiveDot {
  series: number;
  value: number;
}
