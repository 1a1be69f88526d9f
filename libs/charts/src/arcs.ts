export interface Slice {
  label: string;
  value: number;
  color: string;
}

export interface Arc {
  /** The slice's position in the series. It tells slices apart, since two labels may be alike. */
  index: number;
  label: string;
  color: string;
  /** Percent of the ring. */
  percent: number;
  /** Where the dash starts on a circle whose circumference is 100. */
  offset: number;
}

/** Where the first arc begins, in percent of the ring: close to eight o'clock, counted clockwise from three. */
const FIRST_OFFSET = 42;

const roundToHundredths = (value: number) => Math.round(value * 100) / 100;

export const getTotal = (series: Slice[]) =>
  series.reduce((sum, { value }) => sum + Math.max(value, 0), 0);

export const getPercent = (value: number, total: number) =>
  total > 0 ? roundToHundredths((value * 100) / total) : 0;

export const sortByValue = <S extends Slice>(series: S[]) =>
  [...series].sort((a, b) => b.value - a.value);

/** One behind the other, the largest first. Values of 0 and less have none. */
export function arcs(series: Slice[]): Arc[] {
  const total = getTotal(series);
  let drawn = 0;
  const indexed = series.map((slice, index) => ({ ...slice, index }));
  return sortByValue(indexed.filter(({ value }) => value > 0)).map(
    ({ index, label, value, color }) => {
      const percent = getPercent(value, total);
      const offset = roundToHundredths(-FIRST_OFFSET - drawn);
      drawn += percent;
      return { index, label, color, percent, offset };
    },
  );
}
