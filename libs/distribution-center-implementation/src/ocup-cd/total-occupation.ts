import { roundToHundredths } from '../indicator/figures';
import { type IOcupCd, UNBLOCKED } from './use-ocup-cd';

const isCount = (value: unknown) =>
  value !== null && value !== '' && Number.isFinite(Number(value));

/**
 * How full all deposits are together, in percent. Leaves out rows whose counts can't be read.
 * @param countedPlaces `ALL_POSITIONS` or `UNBLOCKED`
 */
export function totalOccupation(rows: IOcupCd[], countedPlaces: string): number {
  let [places, free] = [0, 0];
  for (const row of rows) {
    const [all, empty] =
      countedPlaces === UNBLOCKED
        ? [row.total_position_unblocked_by_type, row.total_position_empty_unblocked_by_type]
        : [row.total_position_by_type, row.total_position_empty_by_type];
    if (!isCount(all) || !isCount(empty)) continue;
    places += Number(all);
    free += Number(empty);
  }
  const percent = (1 - free / places) * 100;
  return Number.isFinite(percent) ? roundToHundredths(percent) : 0;
}
