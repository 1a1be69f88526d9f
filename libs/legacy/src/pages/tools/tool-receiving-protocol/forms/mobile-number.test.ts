import { expect, test } from 'vitest';
import { readMobile } from './mobile-number';

// The number as it was typed, then its area code and the local number. "55" is the country's code and an area code.
test.each([
  ['98888-7777', [undefined, '988887777']],
  ['8888-7777', [undefined, '88887777']],
  ['83 98888-7777', ['83', '988887777']],
  ['(083) 98888-7777', ['83', '988887777']],
  ['+55 83 98888-7777', ['83', '988887777']],
  ['55 98888-7777', ['55', '988887777']],
  ['55 55 98888-7777', ['55', '988887777']],
])('%j is read as %j', (typed, [areaCode, local]) => {
  expect(readMobile(typed)).toEqual({ areaCode, local });
});

test.each(['83 8888-7777', '54 83 98888-7777', '12 83 98888-777', '08 98888-7777'])(
  '%j is no mobile number',
  (typed) => {
    expect(readMobile(typed)).toBeUndefined();
  },
);
