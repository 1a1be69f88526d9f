import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { getExpiryAdvice, isExpired } from './validity';

afterEach(() => clock.set());

// Ten at night in the store; in UTC the next day has begun.
const NIGHT = new Date('2026-05-11T01:00:00Z');
const HOUR = 3_600_000;

// A product has to leave the shelf on its last day, not after it.
test.each([
  ['2026-05-09T00:00:00.000Z', true],
  ['2026-05-10T00:00:00.000Z', true],
  ['2026-05-10T23:00:00.000Z', true],
  ['2026-05-11T00:00:00.000Z', false],
  [undefined, false],
  ['', false],
])(
  'at night on May 10th, a product with the last day %s has expired: %s',
  (date_validity, expected) => {
    clock.set(NIGHT);
    expect(isExpired({ date_validity })).toBe(expected);
  },
);

// Only whole days count. The advice changes when 30 days or fewer are left.
test.each([
  [45 * 24 + 1, 'Fique atento essa mercadoria vence em 45 dias.'],
  [31 * 24, 'Fique atento essa mercadoria vence em 31 dias.'],
  [30 * 24 + 23, 'Verificar se o item com a validade indicada já está no OF3.'],
  [undefined, 'Conferir se existe estoque para o item com validade indicada.'],
])('%s hours before the end the advice is: %s', (hours, advice) => {
  clock.set(NIGHT);
  const date_validity = hours && new Date(NIGHT.getTime() + hours * HOUR).toISOString();
  expect(getExpiryAdvice({ date_validity: date_validity || undefined })).toBe(advice);
});
