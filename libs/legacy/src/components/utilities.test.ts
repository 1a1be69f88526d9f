import { expect, test, vi } from 'vitest';
import * as utilities from './utilities';

test.each([
  [utilities.truncateString('abcdef', 3), 'abc...'],
  [utilities.truncateString('abc', 3), 'abc...'],
  [utilities.truncateString('ab', 3), 'ab'],
  [utilities.removeAccents('Recepção às três'), 'Recepcao as tres'],
  [utilities.formatPrice(0.5), '0,50'],
  [utilities.formatPrice(1000), '1.000,00'],
  [utilities.formatPrice(1234567.891), '1.234.567,89'],
  [utilities.convertDateToBr('2026-03-02T10:00'), '2026/03/02'],
  [utilities.convertDateBrToSap('02/03/2026 10:00'), '20260302'],
  [utilities.convertDateUsToBr('2026-03-02'), '02/03/2026'],
  [utilities.convertDateUsToSap('2026-03-02'), '20260302'],
  [utilities.addZeros(7, 3), '007'],
])('a helper gives "%s"', (text, expected) => {
  expect(text).toBe(expected);
});

test.each([
  ['Mozilla/5.0 (Linux; Android 15) AppleWebKit/537.36', true],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X)', true],
  ['Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 Chrome/140 Safari/537.36', false],
  ['upXbrowser', false],
])('%s is a phone or a tablet: %s', (userAgent, mobile) => {
  vi.stubGlobal('navigator', { userAgent });
  expect(utilities.isMobile()).toBe(mobile);
  vi.unstubAllGlobals();
});
