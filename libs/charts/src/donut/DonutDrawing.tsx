import { useState } from 'react';
import type { Slice } from '../arcs';
import { Legend } from './Legend';
import { LoadingRing, Ring } from './Ring';
import type { DonutProps } from './types';

const NONE: Slice[] = [];

/** What `Donut` draws: the ring and its legend, where a tap may hide a slice. */
export default function DonutDrawing(props: DonutProps) {
  const { series, format, centreText, width = '100%', strokeWidth = 3, legend, loading } = props;
  // A new series shows whole again.
  const [choice, setChoice] = useState({ series, hidden: NONE });
  const hidden = choice.series === series ? choice.hidden : NONE;
  const toggle = (slice: Slice) =>
    setChoice({
      series,
      hidden: hidden.includes(slice)
        ? hidden.filter((other) => other !== slice)
        : [...hidden, slice],
    });
  const slices = series.filter((slice) => !hidden.includes(slice));
  return (
    <>
      {loading ? <LoadingRing /> : <Ring {...{ slices, format, centreText, width, strokeWidth }} />}
      {legend && (
        <Legend
          series={series}
          format={format}
          legend={legend}
          clickToHide={props.clickToHide}
          loading={loading}
          hidden={hidden}
          onToggle={toggle}
        />
      )}
    </>
  );
}
