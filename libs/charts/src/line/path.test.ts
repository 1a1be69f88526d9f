import { describe, expect, it } from 'vitest';
import { createAreaPath, createLinePath, interpolatePath } from './path';

const at = (...places: [number, number][]) => places.map(([x, y]) => ({ x, y }));

/** The height of the drawn curve at `part` of each of its stretches. */
function heights(path: string, part: number): number[] {
  const numbers = (path.match(/-?[\d.]+/g) ?? []).map(Number);
  const found: number[] = [];
  // Each stretch has three pairs of numbers, and begins at the last pair before them.
  for (let i = 0; i + 7 < numbers.length; i += 6) {
    const [a = 0, b = 0, c = 0, d = 0] = [1, 3, 5, 7].map((k) => numbers[i + k]);
    const rest = 1 - part;
    found.push(a * rest ** 3 + 3 * b * rest ** 2 * part + 3 * c * rest * part ** 2 + d * part ** 3);
  }
  return found;
}

describe('the line', () => {
  it('is empty without points, a dot for one point, and straight for two', () => {
    expect(createLinePath([])).toBe('');
    expect(createLinePath(at([5, 7]))).toBe('M5,7L5,7');
    expect(createLinePath(at([0, 0], [30, 60]))).toBe('M0,0C10,20,20,40,30,60');
  });

  it('never swings over its neighbours', () => {
    const points = at([0, 0], [10, 0], [20, 100], [30, 100], [40, 95], [50, 0], [60, 3]);
    const path = createLinePath(points);
    for (const part of [0.1, 0.25, 0.5, 0.75, 0.9]) {
      heights(path, part).forEach((y, i) => {
        const ends = [points[i]?.y ?? 0, points[i + 1]?.y ?? 0];
        expect(y).toBeGreaterThanOrEqual(Math.min(...ends) - 0.001);
        expect(y).toBeLessThanOrEqual(Math.max(...ends) + 0.001);
      });
    }
  });

  it('has an area below it that is closed along the floor; a single point has none', () => {
    const floor = { left: 20, right: 220, y: 180 };
    expect(createAreaPath(at([20, 50], [220, 50]), floor)).toMatch(/220,50L220,180L20,180Z$/);
    expect(createAreaPath(at([120, 50]), floor)).toBe('');
  });
});

it('halfway between two paths, each number is halfway; a point that only the new path has is there at once', () => {
  const old = 'M0,0L10,-20';
  expect(interpolatePath(old, 'M10,0L20,20L30,30', 0.5)).toBe('M5,0L15,0L30,30');
});
