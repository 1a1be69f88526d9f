import { percentOf, roundToHundredths, roundUp } from '../indicator/figures';
import { type IVolumePending, type IVolumePendingFilters, volumeOf } from './use-volume-pending';

/** The delays as the screens write them, with the rows' word for each. */
export const DELAYS: Record<string, string> = {
  '24 Hrs.': '24h',
  '48 Hrs.': '48h',
  '72 Hrs.': '72h',
  '+72 Hrs.': 'Acima de 72h',
};

export interface Volume {
  key: string;
  vol: number;
}

/**
 * The volume of each group, the largest first. `stageTab` says which stages of a delivery count (`STAGES`). By the
 * `filters` the volume may be in kilograms.
 */
export function volumesBy(
  rows: IVolumePending[],
  getGroup: (row: IVolumePending) => string,
  stageTab: string,
  filters: IVolumePendingFilters,
): Volume[] {
  const sums = new Map<string, number>();
  for (const row of rows) {
    const key = getGroup(row) ?? '';
    sums.set(key, (sums.get(key) ?? 0) + volumeOf(stageTab, row, filters));
  }
  return [...sums].map(([key, vol]) => ({ key, vol })).sort((a, b) => b.vol - a.vol);
}

/** A volume is rounded up before its share is taken, so the shares can exceed 100. */
export function volumesByDelay(
  rows: IVolumePending[],
  stageTab: string,
  filters: IVolumePendingFilters,
): (Volume & { percent: number })[] {
  const sums = new Map(
    volumesBy(rows, ({ delay }) => delay, stageTab, filters).map(({ key, vol }) => [key, vol]),
  );
  const volumes = Object.entries(DELAYS).map(([key, delay]) => ({
    key,
    vol: sums.get(delay) ?? 0,
  }));
  const total = volumes.reduce((sum, { vol }) => sum + vol, 0);
  return volumes.map((volume) => ({
    ...volume,
    percent: roundToHundredths(percentOf(roundUp(volume.vol), total)),
  }));
}
