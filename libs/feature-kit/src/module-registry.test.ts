import { expect, test } from 'vitest';
import { isModuleAvailable, registerModule } from './module-registry';

registerModule('/');
registerModule('/task/ae');

test.each([
  ['/', true],
  ['/task/ae', true],
  ['/task/ae/list/sections', true],
  ['/task/aea', false],
  ['/checklist', false],
])('a module answers to the path %s: %s', (path, served) =>
  expect(isModuleAvailable(path)).toBe(served),
);
