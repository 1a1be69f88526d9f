import { expect, test } from 'vitest';
import { shownGroups } from './shown-groups';

const options = { brand: [], status: [], responsible: [], curve: [] };

// Most pages leave out the task's status and who is responsible for it. Those for overseers have both, and the tool for
// stock adjustments has only the latter.
test.each([
  ['/task/apv/filter', 'brand curve'],
  ['/task/ae/filter', 'brand curve'],
  ['/task/ae/tool/filter', 'brand responsible curve'],
  ['/task/ae/management/filter', 'brand status responsible curve'],
  ['/menu/task/resume/filter', 'brand status responsible curve'],
])('the filter page %s offers %s', (pathname, shown) => {
  const keys = shownGroups(options, pathname).map(({ key }) => key);
  expect(keys.join(' ')).toBe(shown);
});

test('a caller without options has no groups', () => {
  expect(shownGroups(undefined, '/task/apv/filter')).toEqual([]);
});
