/** The baseline that every bar stands on. */
const FLOOR = 210;
/** The goal line between the two upper grid lines. */
const HIGH = 66.5;

type Lines = [number, number, number, number];

/** What the four grid lines stand for, from the top; there is none for 0. */
export function linesFor(projection: number, target: number): Lines {
  const larger = Math.max(projection, target);
  let top = 1.5 * larger;
  if (2 * target < projection) top = target;
  else if (target > projection) top = 1.2 * larger;
  return [top, top - top / 4, top - (2 * top) / 4, top - (3 * top) / 4];
}

export function goalHeight([, upper, middle, lower]: Lines, target: number): number {
  if (target === upper) return 93.5;
  if (target === middle) return 151.5;
  if (target === lower) return 200;
  if (target > upper) return HIGH;
  if (target > middle) return 121.5;
  if (target > lower) return 175.5;
  return 200;
}

function barHeight(value: number, lines: Lines, target: number): number {
  const [v, top, upper, middle, lower, goal] = [value, ...lines, target].map(Math.trunc) as [
    number,
    ...Lines,
    number,
  ];
  const isNearer = (line: number, other: number) => Math.abs(v - line) <= Math.abs(v - other);
  if (v < lower) return 10;
  if (v === lower) return 20;
  if (v === middle) return 70;
  if (v === upper) return 120;
  if (v < middle) return isNearer(middle, lower) ? 60 : 40;
  if (v < upper) return isNearer(upper, middle) ? 100 : 90;
  // Nothing is measured yet: no line stands for anything.
  if (upper === 0 && goalHeight(lines, target) !== HIGH) return 20;
  if (v === goal) return 145;
  if (v < goal) return 140;
  return v > top ? 180 : 155;
}

export function barFor(value: number, lines: Lines, target: number) {
  const height = barHeight(value, lines, target);
  return { height, y: FLOOR - height };
}

const STEPS: [number, string][] = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
];

export function shortNumber(value: number): string {
  const step = STEPS.find(([size]) => value >= size);
  return step ? `${(value / step[0]).toFixed(1)}${step[1]}` : value.toFixed(2);
}
