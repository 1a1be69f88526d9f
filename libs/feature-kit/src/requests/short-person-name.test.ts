import { expect, test } from 'vitest';
import { shortPersonName } from './short-person-name';

test.each([
  ['João', 'João'],
  ['João  Carlos Pereira', 'João Carlos'],
  [undefined, ''],
  [null, ''],
])('the short form of the name %j is "%s"', (name, short) => {
  expect(shortPersonName(name)).toBe(short);
});
