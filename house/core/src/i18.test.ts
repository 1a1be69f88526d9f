import { expect, test } from 'vitest';
import { i18, setLocale } from './i18';

test('a text comes from the table of the current locale; a missing text is empty', () => {
  const text = i18({ br: { HI: 'Oi' }, en: { HI: 'Hi' } });
  expect([text('HI'), text('BYE', '')]).toEqual(['Oi', '']);
  setLocale('en');
  expect(text('HI')).toBe('Hi');
  setLocale('br');
});
