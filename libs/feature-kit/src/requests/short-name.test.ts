import { expect, test } from 'vitest';
import { shortName } from './short-name';

test.each([
  ['João', 'João'],
  ['João  Carlos Pereira', 'João Carlos'],
  [undefined, ''],
  [null, ''],
])('the short form of the name %j is "%s"', (name, short) => {
  expect(shortName(name)).toBe(short);
});
