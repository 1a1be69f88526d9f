import { expect, test } from 'vitest';
import { isServed, joinModule } from './joined-modules';

joinModule('/');
joinModule('/task/ae');

test.each([
  ['/', true],
  ['/task/ae', true],
  ['/task/ae/list/sections', true],
  ['/task/aea', false],
  ['/checklist', false],
])('a module answers to the path %s: %s', (path, served) => expect(isServed(path)).toBe(served));
