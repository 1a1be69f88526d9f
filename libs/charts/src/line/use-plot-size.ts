import { useLayoutEffect, useRef, useState } from 'react';
import { getPlotWidth } from './plot';
import type { LineSeries } from './types';

/** In px, until the texts of the axis can be measured. */
const DEFAULT_AXIS_WIDTH = 60;

interface PlotSizeOptions {
  shown: LineSeries[];
  labelCount: number;
  /** The room for a label, in px. */
  labelWidth: number;
  height: number;
  /** Any change of it scrolls to the newest values, whichever value it has. */
  scrollsWhenChanged?: boolean;
}

/** Measures the room for the axis and the plot, and scrolls the plot to its newest values. */
export function usePlotSize({
  shown,
  labelCount,
  labelWidth,
  height,
  scrollsWhenChanged,
}: PlotSizeOptions) {
  const axis = useRef<SVGSVGElement>(null);
  const scroller = useRef<HTMLDivElement>(null);
  const [axisWidth, setAxisWidth] = useState(DEFAULT_AXIS_WIDTH);
  const [width, setWidth] = useState<number>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: other series or another height bring other axis texts
  useLayoutEffect(() => {
    const plot = scroller.current;
    const chart = plot?.parentElement;
    if (!chart) return;
    const measure = () => {
      const texts = [...(axis.current?.querySelectorAll('text') ?? [])];
      const widest = Math.max(...texts.map((text) => text.getComputedTextLength()));
      const newAxisWidth = widest > 0 ? widest + 5 : DEFAULT_AXIS_WIDTH;
      setAxisWidth(newAxisWidth);
      setWidth(
        Math.max(
          getPlotWidth(labelCount, labelWidth),
          Math.floor(chart.clientWidth - newAxisWidth),
        ),
      );
      // For a new size that leaves the width as it is, which the effect below doesn't notice.
      plot.scrollLeft = plot.scrollWidth;
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(chart);
    return () => observer.disconnect();
  }, [shown, height, labelCount, labelWidth]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these brings the end back into view
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ left: scroller.current.scrollWidth });
  }, [width, shown, labelCount, scrollsWhenChanged]);

  return { axis, scroller, axisWidth, width };
}
