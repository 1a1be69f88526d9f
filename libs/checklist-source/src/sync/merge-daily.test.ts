import { expect, test } from 'vitest';
import { answer, checklist } from '../../testing/checklists';
import type { Resolution } from '../daily';
import { mergeDaily } from './merge-daily';

const photo = (name: string): Partial<Resolution> => ({ images: [name] });

// `mine` is the copy on the device, and `theirs` that of the service. The second argument of `answer` is the minute at
// which it was saved.
test.each<{ when: string; mine: Resolution[]; theirs: Resolution[]; merged: Resolution[] }>([
  {
    when: 'a colleague answered another activity',
    mine: [answer('a', 1)],
    theirs: [answer('b', 2)],
    merged: [answer('a', 1), answer('b', 2)],
  },
  {
    when: 'a colleague answered the same activity before',
    mine: [answer('a', 5)],
    theirs: [answer('a', 1), answer('b', 2)],
    merged: [answer('b', 2), answer('a', 5)],
  },
  {
    when: 'a colleague answered the same activity since',
    mine: [answer('a', 1)],
    theirs: [answer('a', 5)],
    merged: [answer('a', 5)],
  },
  {
    when: 'both have the same answer',
    // The device has the photo itself, as Base64 text. The service has stored it under a name.
    mine: [answer('a', 1, photo('iVBORw0'))],
    theirs: [answer('a', 1, photo('checklist/1.png'))],
    merged: [answer('a', 1, photo('checklist/1.png'))],
  },
  {
    when: "a colleague's answer has lost its time at the service",
    mine: [answer('a', 1)],
    theirs: [answer('a', 5, { updatedAt: null as never })],
    merged: [answer('a', 1)],
  },
  {
    when: 'the service has no answers',
    mine: [answer('a', 1)],
    theirs: [],
    merged: [answer('a', 1)],
  },
])('two copies are merged: $when', ({ mine, theirs, merged }) => {
  const result = mergeDaily(checklist({ resolutions: mine }), checklist({ resolutions: theirs }));
  expect(result.resolutions).toEqual(merged);
  expect(result).toMatchObject({ completed: merged.length, pending: 4 - merged.length });
});

test('a merged checklist takes all but the answers from the service, and keeps the device’s own marks', () => {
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
