export interface Slice {
  label: string;
  value: number;
  color: string;
}

export interface Arc {
  /** The slice's position in the series. It tells slices apart, since two labels may be alike. */
  place: number;
  label: string;
  color: string;
  /** Percent of the ring. */
  share: number;
  /** Where the dash starts on a circle whose circumference is 100. */
  offset: number;
}

/** Where the first arc begins, in percent of the ring: close to eight o'clock, counted clockwise from three. */
const START = 42;

const twoDecimals = (value: number) => Math.round(value * 100) / 100;

export const totalOf = (series: Slice[]) =>
  series.reduce((sum, { value }) => sum + Math.max(value, 0), 0);

export const shareOf = (value: number, total: number) =>
  total > 0 ? twoDecimals((value * 100) / total) : 0;

export const largestFirst = <S extends Slice>(series: S[]) =>
  [...series].sort((a, b) => b.value - a.value);

/** The arcs of a ring, one behind the other, the largest first. Values of 0 and less have none. */
export function arcs(series: Slice[]): Arc[] {
  const total = totalOf(series);
  let drawn = 0;
  const placed = series.map((slice, place) => ({ ...slice, place }));
  return largestFirst(placed.filter(({ value }) => value > 0)).map(
    ({ place, label, value, color }) => {
      const share = shareOf(value, total);
      const offset = twoDecimals(-START - drawn);
      drawn += share;
      return { place, label, color, share, offset };
    },
  );
}
