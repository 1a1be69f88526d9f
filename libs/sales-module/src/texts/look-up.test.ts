import { expect, test } from 'vitest';
import { i18 } from './look-up';

test.each([
  ['name, in small letters or capitals', { city: 'Natal' }, 'Natal, Natal: {0}'],
  ['position', ['12'], '{city}, {CITY}: 12'],
])('a text is filled in by %s', (_, replacements, filled) => {
  const translate = i18({ br: { STORES: '{city}, {CITY}: {0}' } }, 'br');
  expect(translate('STORES', { ...replacements })).toBe(filled);
});
