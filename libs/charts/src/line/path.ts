/**
 * The chart's lines as SVG paths. Between two points runs a curve (`C`), shaped by its slopes at both ends. Where two
 * curves meet, the slope is the same, so the line has no corners.
 */

interface Position {
  x: number;
  y: number;
}

/** Between two neighbouring points. */
interface Segment {
  from: Position;
  to: Position;
  width: number;
  slope: number;
}

/** The slope where two stretches meet, never so steep that the curve swings over their ends (Steffen's method). */
function slopeBetween(left: Segment, right: Segment): number {
  if (left.slope * right.slope <= 0) return 0;
  const mean = (left.slope * right.width + right.slope * left.width) / (left.width + right.width);
  const steepest = Math.min(Math.abs(left.slope), Math.abs(right.slope), Math.abs(mean) / 2);
  return Math.sign(left.slope) * 2 * steepest;
}

const round = (value: number) => Math.round(value * 1000) / 1000;
const pair = (x: number, y: number) => `${round(x)},${round(y)}`;

/** A smooth line through the points that rises and falls only where they do. */
export function createLinePath(points: Position[]): string {
  const [first, ...others] = points;
  if (!first) return '';
  const start = `M${pair(first.x, first.y)}`;
  // A line of no length still shows its round cap.
  if (others.length === 0) return `${start}L${pair(first.x, first.y)}`;

  const stretches = others.map((to, i): Segment => {
    const from = points[i] ?? first;
    return { from, to, width: to.x - from.x, slope: (to.y - from.y) / (to.x - from.x) };
  });
  const joints = stretches.slice(1).map((right, i) => slopeBetween(stretches[i] ?? right, right));
  const curves = stretches.map(({ from, to, width, slope }, i) => {
    // The line's ends have no neighbour: their slope follows from that at the curve's other end.
    const free = (other = slope) => (3 * slope - other) / 2;
    const out = joints[i - 1] ?? free(joints[i]);
    const into = joints[i] ?? free(joints[i - 1]);
    const third = width / 3;
    return `C${pair(from.x + third, from.y + third * out)},${pair(to.x - third, to.y - third * into)},${pair(to.x, to.y)}`;
  });
  return start + curves.join('');
}

/** The area between the line and the floor of the plot. A single point has none. */
export function createAreaPath(
  points: Position[],
  floor: { left: number; right: number; y: number },
) {
  if (points.length < 2) return '';
  return `${createLinePath(points)}L${pair(floor.right, floor.y)}L${pair(floor.left, floor.y)}Z`;
}

const NUMBER = /-?\d+(?:\.\d+)?/g;

/** The shape on the way from one path to another, number by number. */
export function interpolatePath(from: string, to: string, part: number): string {
  const old = from.match(NUMBER) ?? [];
  let i = 0;
  return to.replace(NUMBER, (text) => {
    const end = Number(text);
    const start = Number(old[i++] ?? end);
    return `${round(start + (end - start) * part)}`;
  });
}
