export interface Slice {
  label: string;
  value: number;
  color: string;
}

export interface Arc {
  /** In the series: labels may be alike. */
  place: number;
  label: string;
  color: string;
  /** Percent of the ring. */
  share: number;
  /** Where the dash starts on a circle whose circumference is 100. */
  offset: number;
}

/** The ring opens close to eight o'clock, counted clockwise from three. */
const START = 42;

const twoDecimals = (value: number) => Math.round(value * 100) / 100;

export const totalOf = (series: Slice[]) =>
  series.reduce((sum, { value }) => sum + Math.max(value, 0), 0);

export const shareOf = (value: number, total: number) =>
  total > 0 ? twoDecimals((value * 100) / total) : 0;

export const largestFirst = <S extends Slice>(series: S[]) =>
  [...series].sort((a, b) => b.value - a.value);

/** The arcs of a ring: what is above 0, largest first, one behind the other. */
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
