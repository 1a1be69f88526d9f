export interface LineSeries {
  /** Names the series in the legend, and is what it is hidden and shown by. */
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

export interface ActiveDot {
  series: number;
  value: number;
}
