import { expect, test } from 'vitest';
import { i18, setLocale } from './i18';

test('texts follow the locale of the moment; a missing one is empty', () => {
  const text = i18({ br: { HI: 'Oi' }, en: { HI: 'Hi' } });
  expect([text('HI'), text('BYE', '')]).toEqual(['Oi', '']);
  setLocale('en');
  expect(text('HI')).toBe('Hi');
  setLocale('br');
});
