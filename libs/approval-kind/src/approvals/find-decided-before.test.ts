import { expect, test } from 'vitest';
import { findDecidedBefore } from './find-decided-before';

const approval = (number: string | number, value = 10) => ({ number, value });
const twin = approval('1', 20);

// The case, whether the document with the number 1 counts as decided, and what the service lists now.
test.each([
  ['is no longer listed', true, [approval('2')]],
  ['is no longer listed, as any other', true, []],
  ['is still listed', false, [approval('1'), approval('2')]],
  ['is listed with another amount', false, [approval('1', 15)]],
  ['is listed with 1 in place of "1" as its number', false, [approval(1)]],
  ['is no longer listed, unlike another one with the same number', true, [twin]],
])('a document that %s counts as decided: %s', (_, isDecidedBefore, waiting) => {
  const asked = approval('1');
  const cached = [approval('1'), twin, approval('2')];
  const numberOf = ({ number }: { number: unknown }) => number;
  expect(findDecidedBefore([asked], { cached, waiting, numberOf })).toEqual(
    isDecidedBefore ? [asked] : [],
  );
});

test('a document counts as waiting if its changed record has come while the user was reading the old one', () => {
  const [old, changed] = [approval('1'), approval('1', 15)];
  const numberOf = ({ number }: { number: unknown }) => number;
  const lists = { cached: [changed], waiting: [changed], numberOf };
  expect(findDecidedBefore([old], lists)).toEqual([]);
});
