import { useMemo, useState } from 'react';
import { cx } from '../cx';
import { AnimatedPath } from './AnimatedPath';
import { Dots, Values } from './Dots';
import styles from './LineDrawing.module.css';
import { createAreaPath, createLinePath } from './path';
import {
  createGuideLines,
  createPoints,
  createScale,
  getBottomCorners,
  getLabelX,
  toNumbers,
} from './plot';
import type { ActiveDot, LineChartProps } from './types';
import { usePlotSize } from './use-plot-size';

/** The axis with its values on the left, the plot that scrolls beside it, and the legend below. */
export default function LineDrawing(props: LineChartProps) {
  const { height, series, xLabels, lineThickness, guideLineColor, guideLineThickness } = props;
  // At first all series. One that comes later stays hidden until a tap on its name.
  const [shownNames, setShownNames] = useState(() => series.map(({ seriesName }) => seriesName));
  const [active, setActive] = useState<ActiveDot>();
  const shown = useMemo(
    () => series.filter(({ seriesName }) => shownNames.includes(seriesName)),
    [series, shownNames],
  );
  const labelCount = xLabels.length;
  const { axis, scroller, axisWidth, width } = usePlotSize({
    shown,
    labelCount,
    labelWidth: props.xSpace ?? 50,
    height,
    scrollsWhenChanged: props.scrollToEnd,
  });

  const scale = useMemo(() => createScale(shown.flatMap(({ data }) => toNumbers(data))), [shown]);
  const lines = useMemo(
    () =>
      width === undefined
        ? []
        : shown.map(({ data }) => {
            const points = createPoints(toNumbers(data), labelCount, scale, width, height);
            const placed = points.filter(({ y }) => !Number.isNaN(y));
            const area = createAreaPath(placed, getBottomCorners(width, height));
            return { points, line: createLinePath(placed), area };
          }),
    [shown, labelCount, scale, width, height],
  );

  const press = (dot: ActiveDot) =>
    setActive((before) =>
      before?.seriesIndex === dot.seriesIndex && before.valueIndex === dot.valueIndex
        ? undefined
        : dot,
    );
  const toggle = (name: string) =>
    setShownNames((before) =>
      before.includes(name) ? before.filter((other) => other !== name) : [...before, name],
    );
  const levels = createGuideLines(scale, height);
  /** With the row of labels below the plot. */
  const fullHeight = height + 20;

  return (
    <div className={styles.root}>
      <div className={styles.chart}>
        <svg
          ref={axis}
          className={styles.axis}
          width={axisWidth}
          height={fullHeight}
          aria-hidden="true"
        >
          {levels.map(({ y, value }) => (
            <text key={y} className={styles.level} x={axisWidth / 2} y={y}>
              {value}
            </text>
          ))}
        </svg>
        <div ref={scroller} className={styles.scroller} style={{ height: fullHeight }}>
          {width !== undefined && (
            // biome-ignore lint/a11y/noSvgWithoutTitle: its texts are read as they stand
            <svg
              className={styles.plot}
              width={width}
              height={fullHeight}
              viewBox={`0 0 ${width} ${fullHeight}`}
            >
              {/* Guide lines are indented by the width of the axis' texts less 5, as designed. */}
              {levels.map(({ y }) => (
                <line
                  key={y}
                  x1={axisWidth - 5}
                  x2={width}
                  y1={y}
                  y2={y}
                  stroke={guideLineColor}
                  strokeWidth={guideLineThickness}
                />
              ))}
              {shown.map((line, seriesIndex) => {
                const drawn = lines[seriesIndex];
                const showsAllValues = line.showValueOnDot === 'default';
                const showsTappedValue = line.showValueOnDot === 'onClick';
                const { dotOnClick: canTapDots } = line;
                const activeIndex =
                  active?.seriesIndex === seriesIndex ? active.valueIndex : undefined;
                if (!drawn) return null;
                // The ids let browser tests find the parts of a line.
                return (
                  <g key={line.seriesName}>
                    <linearGradient id={`lineGradient-${seriesIndex}`} x1="0" y1="0" x2="0" y2="1">
                      <stop offset="0%" stopColor={line.gradientColor[0]} />
                      <stop offset="100%" stopColor={line.gradientColor[1]} />
                    </linearGradient>
                    <AnimatedPath
                      id={`line-path-${seriesIndex}`}
                      className={styles.line}
                      d={drawn.line}
                      stroke={line.lineColor}
                      strokeWidth={lineThickness}
                    />
                    <AnimatedPath
                      id={`area-path-${seriesIndex}`}
                      className={styles.area}
                      d={drawn.area}
                      fill={`url(#lineGradient-${seriesIndex})`}
                    />
                    {line.showDots && (
                      <Dots
                        id={`dots-${seriesIndex}`}
                        points={drawn.points}
                        color={line.lineColor}
                        active={activeIndex}
                        onPress={
                          canTapDots
                            ? (valueIndex) => press({ seriesIndex, valueIndex })
                            : undefined
                        }
                      />
                    )}
                    {(showsAllValues || showsTappedValue) && (
                      <Values
                        id={`text-${seriesIndex}`}
                        points={drawn.points}
                        isShown={(index) => showsAllValues || index === activeIndex}
                      />
                    )}
                  </g>
                );
              })}
              {xLabels.map((label, i) => (
                <text
                  key={getLabelX(i, labelCount, width)}
                  className={styles.label}
                  x={getLabelX(i, labelCount, width)}
                  y={height + 10}
                >
                  {label}
                </text>
              ))}
            </svg>
          )}
        </div>
      </div>
      <div className={styles.legend}>
        {series.map(({ seriesName, lineColor }) => {
          const isShown = shownNames.includes(seriesName);
          const entry = (
            <>
              <span className={styles.swatch} style={{ background: lineColor }} />
              {seriesName}
            </>
          );
          const look = cx(styles.entry, !isShown && styles.hidden);
          return props.clickToHide ? (
            <button
              key={seriesName}
              type="button"
              className={cx(look, styles.toggle)}
              aria-pressed={isShown}
              onClick={() => toggle(seriesName)}
            >
              {entry}
            </button>
          ) : (
            <span key={seriesName} className={look}>
              {entry}
            </span>
          );
        })}
      </div>
    </div>
  );
}
