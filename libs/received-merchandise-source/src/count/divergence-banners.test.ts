import { expect, test } from 'vitest';
import { divergenceBanners } from './divergence-banners';

test.each([
  [0, false, false, []],
  [0, true, false, ['warning']],
  [0, false, true, ['warning']],
  [1, false, false, ['error']],
  [1, true, false, ['error', 'warning']],
  [1, false, true, ['error', 'warning']],
  [1, true, true, ['warning']],
])('%d uncounted, lower: %s, higher: %s', (uncounted, lower, higher, banners) => {
  const counted = [
    { countIsLower: lower, countIsHigher: false },
    { countIsLower: false, countIsHigher: higher },
  ];
  expect(divergenceBanners(counted, uncounted)).toEqual(banners);
});
