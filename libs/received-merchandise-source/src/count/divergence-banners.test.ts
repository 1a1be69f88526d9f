import { expect, test } from 'vitest';
import { divergenceBanners } from './divergence-banners';

test.each([
  { uncounted: 0, lower: false, higher: false, banners: [] },
  { uncounted: 0, lower: true, higher: false, banners: ['warning'] },
  { uncounted: 0, lower: false, higher: true, banners: ['warning'] },
  { uncounted: 1, lower: false, higher: false, banners: ['error'] },
  { uncounted: 1, lower: true, higher: false, banners: ['error', 'warning'] },
  { uncounted: 1, lower: false, higher: true, banners: ['error', 'warning'] },
  { uncounted: 1, lower: true, higher: true, banners: ['warning'] },
])(
  '$uncounted lines uncounted, a count too low: $lower, one too high: $higher: the list shows $banners',
  ({ uncounted, lower, higher, banners }) => {
    const counted = [
      { countIsLower: lower, countIsHigher: false },
      { countIsLower: false, countIsHigher: higher },
    ];
    expect(divergenceBanners(counted, uncounted)).toEqual(banners);
  },
);
