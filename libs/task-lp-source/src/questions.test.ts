import { registerModule } from '@mobile/feature-kit';
import { expect, test } from 'vitest';
import { type FollowUpCode, getFollowUps, withToggledAnswer } from './questions';

/**
 * The answers after these taps: "rg=no" is a tap on "Não" at the question whether the product is on the shelf. A
 * second tap on the same answer takes it back.
 */
const answered = (answers: string) =>
  answers
    .split(' ')
    .map((answer) => answer.split('=') as [FollowUpCode, string])
    .reduce((now, [code, is]) => withToggledAnswer(now, code, is === 'yes'), new URLSearchParams());

test.each([
  ['rg=yes', 'rg=true', ''],
  ['rg=no', 'rg=false', 'rg'],
  ['rg=no rg=no', '', ''],
  ['rg=no rg=yes', 'rg=true', ''],
  ['rg=no ee=no ae=no', 'rg=false&ee=false&ae=false', 'ae ee rg'],
])('after %s the address says "%s", and leads to "%s"', (answers, address, followUps) => {
  expect(String(answered(answers))).toBe(address);
  expect(getFollowUps(answered(answers)).join(' ')).toBe(followUps);
});

test('a new price is only asked for where somebody can propose one', () => {
  expect(getFollowUps(answered('sap=no'))).toEqual([]);
  registerModule('/tools/price-change');
  expect(getFollowUps(answered('sap=no'))).toEqual(['sap']);
});
