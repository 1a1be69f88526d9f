import { expect, test } from 'vitest';
import { findDecidedBefore } from './find-decided-before';

const approval = (number: string | number, value = 10) => ({ number, value });
const twin = approval('1', 20);

test.each([
  ['is gone', [approval('2')], true],
  ['is the last one to go', [], true],
  ['still waits', [approval('1'), approval('2')], false],
  ['waits with another amount', [approval('1', 15)], false],
  ['waits with its number as such', [approval(1)], false],
  ['is gone, though another one has its number', [twin], true],
])('a document that %s', (_, waiting, isDecidedBefore) => {
  const asked = approval('1');
  const known = [approval('1'), twin, approval('2')];
  const numberOf = ({ number }: { number: unknown }) => number;
  expect(findDecidedBefore([asked], { known, waiting, numberOf })).toEqual(
    isDecidedBefore ? [asked] : [],
  );
});
