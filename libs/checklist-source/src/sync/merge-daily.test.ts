import { expect, test } from 'vitest';
import { answer, checklist } from '../../testing/checklists';
import type { Resolution } from '../daily';
import { mergeDaily } from './merge-daily';

const photo = (name: string): Partial<Resolution> => ({ images: [name] });

test.each<[string, Resolution[], Resolution[], Resolution[]]>([
  [
    'a colleague answered another activity',
    [answer('a', 1)],
    [answer('b', 2)],
    [answer('a', 1), answer('b', 2)],
  ],
  [
    'a colleague answered it before',
    [answer('a', 5)],
    [answer('a', 1), answer('b', 2)],
    [answer('b', 2), answer('a', 5)],
  ],
  ['a colleague answered it since', [answer('a', 1)], [answer('a', 5)], [answer('a', 5)]],
  [
    'both have the same',
    [answer('a', 1, photo('iVBORw0'))],
    [answer('a', 1, photo('checklist/1.png'))],
    [answer('a', 1, photo('checklist/1.png'))],
  ],
  [
    "the service has lost when the colleague's was saved",
    [answer('a', 1)],
    [answer('a', 5, { updatedAt: null as never })],
    [answer('a', 1)],
  ],
  ['the service has none', [answer('a', 1)], [], [answer('a', 1)]],
])('%s', (_, mine, theirs, merged) => {
  const result = mergeDaily(checklist({ resolutions: mine }), checklist({ resolutions: theirs }));
  expect(result.resolutions).toEqual(merged);
  expect(result).toMatchObject({ completed: merged.length, pending: 4 - merged.length });
});

test('all else is as the service has it, and the device keeps its own marks', () => {
  const mine = checklist({
    name: 'old',
    state: 'REVISION',
    sync: false,
    _rev: '3',
    last_updated: 'now',
  });
  const theirs = checklist({ name: 'new', canNotFinish: ['X'], __v: 7, total: 9, _rev: 'x' });
  const merged = mergeDaily(mine, theirs);
  expect(merged).toMatchObject({
    name: 'new',
    state: 'STARTING',
    canNotFinish: ['X'],
    total: 9,
    pending: 9,
  });
  expect(merged).toMatchObject({ sync: false, _rev: '3', last_updated: 'now' });
  expect(merged).not.toHaveProperty('__v');
});
