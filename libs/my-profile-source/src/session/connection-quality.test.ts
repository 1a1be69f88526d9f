import { expect, test } from 'vitest';
import { addSample, EConnType, rateConnection } from './connection-quality';

// A mean above 1600 ms is weak, above 3000 ms poor. A network that the browser calls slow is always weak.
test.each([
  [[1200, 2000, 2400, 1600], undefined, EConnType.WEEK],
  [[1600], undefined, EConnType.GOOD],
  [[3000], undefined, EConnType.WEEK],
  [[3001], undefined, EConnType.POOR],
  [[4000], '2g', EConnType.WEEK],
  [[20], 'slow-2g', EConnType.WEEK],
  [[20], '4g', EConnType.GOOD],
])('round trips of %j ms on "%s" rate %i', (samples, effectiveType, rating) => {
  expect(rateConnection(samples, effectiveType)).toBe(rating);
});

test('only the latest four round trips count', () => {
  expect(addSample([1200, 2000, 2400, 1600], 900)).toEqual([2000, 2400, 1600, 900]);
});
