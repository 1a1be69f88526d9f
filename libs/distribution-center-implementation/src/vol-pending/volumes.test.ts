import { expect, test } from 'vitest';
import { formatRoundedUp } from '../components/format';
import {
  DEFAULT_FILTERS,
  getCalcVol,
  type IVolumePending,
  sumAndConvertToNumber,
} from './use-volume-pending';
import { volumesBy, volumesByDelay } from './volumes';

const row = (changes: Partial<IVolumePending> = {}) =>
  ({
    delay: '24h',
    region: 'Norte',
    pen_vol_separated: 2,
    pen_vol_toseparate: '3.5',
    pen_vol_without_ot: 1,
    pen_kg_separated: 10,
    pen_kg_toseparate: 0,
    pen_kg_without_ot: 4.25,
    ...changes,
  }) as IVolumePending;

test.each([
  ['Total', 'VOLUME', 6.5],
  ['A Separar', 'VOLUME', 3.5],
  ['Sem OT', 'VOLUME', 1],
  ['Separado', 'VOLUME', 2],
  ['Total', 'KG', 14.25],
  ['Outro', 'VOLUME', 0],
])('%s in %s is %d', (section, factor, volume) => {
  expect(getCalcVol(section, row(), { factor })).toBe(volume);
});

test('a quantity with a decimal comma can not be read, and the sums count all the others', () => {
  expect(sumAndConvertToNumber([2, '3.5', ''])).toBe(5.5);
  expect(sumAndConvertToNumber(['1,5'])).toBeNaN();
  const rows = [
    row(),
    row({ pen_vol_separated: '1,5' }),
    row({ region: 'Sul', pen_vol_separated: 9 }),
  ];
  expect(volumesBy(rows, ({ region }) => region, 'Total', DEFAULT_FILTERS)).toEqual([
    { key: 'Sul', vol: 13.5 },
    { key: 'Norte', vol: 11 },
  ]);
});

test('each delay has its share of the whole; without rows all shares are 0', () => {
  const percents = (rows: IVolumePending[]) =>
    volumesByDelay(rows, 'Separado', DEFAULT_FILTERS).map(({ percent }) => percent);
  expect(percents([row(), row({ delay: 'Acima de 72h', pen_vol_separated: 6 })])).toEqual([
    25, 0, 0, 75,
  ]);
  // Half a volume is rounded up to 1 for its share. A delay that isn't known doesn't count.
  expect(percents([row({ pen_vol_separated: 0.5 }), row({ delay: 'nunca' })])).toEqual([
    200, 0, 0, 0,
  ]);
  expect(percents([])).toEqual([0, 0, 0, 0]);
});

test.each([
  [1234.2, '1.235'],
  // 7.000000000000001
  [1.6 + 2.7 + 2.7, '7'],
  [-0.5, '0'],
])('%d are %s in whole volumes', (volume, text) => {
  expect(formatRoundedUp(volume)).toBe(text);
});
