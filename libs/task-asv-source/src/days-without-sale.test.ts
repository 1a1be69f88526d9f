import { expect, test } from 'vitest';
import { countDaysWithoutSale } from './days-without-sale';
import type { IWithoutSale } from './without-sale';

// The day of the alert is the store's, three hours behind UTC. The day of the last sale is taken as it is written. If
// nobody knows the last sale, the alert tells 45 days: it is raised after 45 days without any sale.
test.each([
  ['2026-03-10T02:00:00.000Z', '2026-03-01T00:00:00.000Z', 8],
  ['2026-03-10T03:00:00.000Z', '2026-03-01T23:00:00.000Z', 9],
  ['2026-03-10T15:00:00.000Z', '2026-03-10T11:00:00.000Z', 0],
  ['2026-03-10T15:00:00.000Z', undefined, 45],
  ['2026-03-10T15:00:00.000Z', '', 45],
])(
  'an alert raised at %s, about a product last sold at %s, tells %d days',
  (created_at, last_sale_date, days) => {
    expect(countDaysWithoutSale({ created_at, last_sale_date } as IWithoutSale)).toBe(days);
  },
);
