/** A day of the store, summed up by the service. */
export interface IReading {
  /** "YYYY-MM-DD" */
  _id: string;
  meter_reading?: string;
  meter_type?: string;
  state: string;
  /** What was used since the reading before. */
  diff?: number;
}

/** A meter that stood above this and now stands below it has begun again at 0. */
const ROLLOVER_ZONE = 900_000;
/** Where meters of six and of seven digits begin again at 0. */
const SIX_DIGIT_ROLLOVER = 1_000_000;
const SEVEN_DIGIT_ROLLOVER = 10_000_000;

/** What was used between two readings. Negative when the reading went down. */
export function getUse(earlier: number, reading: number): number {
  const hasRolledOver = reading < earlier && earlier >= ROLLOVER_ZONE && reading < ROLLOVER_ZONE;
  if (!hasRolledOver) return reading - earlier;
  if (earlier < SIX_DIGIT_ROLLOVER) return reading + SIX_DIGIT_ROLLOVER - earlier;
  // A meter of seven digits can only have begun again from above 9,000,000.
  const wasNearlyFull = earlier >= SEVEN_DIGIT_ROLLOVER - SIX_DIGIT_ROLLOVER;
  return wasNearlyFull ? reading + SEVEN_DIGIT_ROLLOVER - earlier : reading - earlier;
}

/**
 * Adds to each day what was used since the last day that was read, however long ago.
 * @param rows newest first
 */
export function addUse(rows: IReading[]): IReading[] {
  const read = rows.filter(({ state }) => state === 'COMPLETED');
  return rows.map((row) => {
    const earlier = read[read.indexOf(row) + 1];
    if (!read.includes(row) || !earlier) return row;
    const [before, now] = [earlier, row].map(({ meter_reading = '' }) =>
      Number.parseInt(meter_reading, 10),
    );
    const diff = getUse(before ?? Number.NaN, now ?? Number.NaN);
    return Number.isNaN(diff) ? row : { ...row, diff };
  });
}

/** Rounded, halves up; 0 without values. */
export const average = (values: number[]): number =>
  Math.round(values.reduce((sum, value) => sum + value, 0) / values.length) || 0;
