import { useLayoutEffect, useRef, useState } from 'react';
import { widthFor } from './plot';
import type { LineSeries } from './types';

/** In px, until the texts of the axis can be measured. */
const AXIS_WIDTH = 60;

interface Fit {
  shown: LineSeries[];
  labelCount: number;
  /** The room for a label, in px. */
  step: number;
  height: number;
  scrollToEnd?: boolean;
}

/** Measures the room for the axis and the plot, and scrolls the plot to its newest values. */
export function useFit({ shown, labelCount, step, height, scrollToEnd }: Fit) {
  const axis = useRef<SVGSVGElement>(null);
  const scroller = useRef<HTMLDivElement>(null);
  const [axisWidth, setAxisWidth] = useState(AXIS_WIDTH);
  const [width, setWidth] = useState<number>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: other series or another height bring other axis texts
  useLayoutEffect(() => {
    const plot = scroller.current;
    const chart = plot?.parentElement;
    if (!chart) return;
    const measure = () => {
      const texts = [...(axis.current?.querySelectorAll('text') ?? [])];
      const widest = Math.max(...texts.map((text) => text.getComputedTextLength()));
      const beside = widest > 0 ? widest + 5 : AXIS_WIDTH;
      setAxisWidth(beside);
      setWidth(Math.max(widthFor(labelCount, step), Math.floor(chart.clientWidth - beside)));
      plot.scrollLeft = plot.scrollWidth;
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(chart);
    return () => observer.disconnect();
  }, [shown, height, labelCount, step]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these brings the end back into view
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ left: scroller.current.scrollWidth });
  }, [width, shown, labelCount, scrollToEnd]);

  return { axis, scroller, axisWidth, width };
}
