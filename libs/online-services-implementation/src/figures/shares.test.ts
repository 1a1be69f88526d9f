import { expect, test } from 'vitest';
import { getTotal, parseServices, sortByLastSale } from './service-rows';
import { penetrationRate, serviceCards, slicesOf } from './shares';

/** Places in `views`. */
const GROSS = 0;
const QUANTITY = 1;
const RATE = 2;

const row = (service_id: string, gross: number, more = {}) => ({
  service_id,
  service_name: { GE: 'GARANTIA ESTENDIDA', GEO: 'Garantia Estendida + Oxidação' }[service_id],
  gross,
  qtdy: 1,
  total_gross: 1000,
  info: {},
  ...more,
});
const rowsOf = (...rows: unknown[]) => parseServices(rows).rows;
const written = (cards: ReturnType<typeof serviceCards>) =>
  cards.map(({ title, progressDescription }) => `${title} ${progressDescription}`);

test('each service is one card, largest first, with its sale, its number or its rate', () => {
  const rows = rowsOf(
    row('GE', 30, { qtdy: 1200.7 }),
    row('GEO', 100, { total_gross: 0 }),
    row('GE', 20, { total_gross: 250 }),
    row('GE', 10, { total_gross: 'x' }),
    row('12', 40, { service_name: 'CDF', qtdy: null }),
  );
  expect(serviceCards(rows, GROSS).map(({ progress }) => progress)).toEqual([50, 30, 20]);
  expect(written(serviceCards(rows, QUANTITY))).toEqual([
    'Garantia Estendida + Oxidação 1',
    'Garantia Estendida 1.202',
    'Cdf -',
  ]);
  expect(written(serviceCards(rows, RATE))).toEqual([
    'Garantia Estendida + Oxidação 0.0%',
    'Garantia Estendida 4.8%',
    'Cdf 4.0%',
  ]);
  expect(serviceCards(rowsOf(row('GE', 0)), GROSS)[0]?.progress).toBe(0);
});

test('a slice has the colour that belongs to the name of its service, and unknown services are grey', () => {
  const rows = rowsOf(
    row('GEO', 10.123),
    row('GE', 5),
    row('pdv', 1, { service_name: 'pdv' }),
    row('', 1, { service_name: null }),
  );
  expect(slicesOf(rows)).toEqual([
    { value: 10.12, color: '#4A96FF', label: 'Garantia Estendida + Oxidação' },
    { value: 5, color: '#11A279', label: 'GARANTIA ESTENDIDA' },
    { value: 1, color: '#7D7D7D', label: 'Varejo' },
    { value: 1, color: '#7D7D7D', label: '' },
  ]);
});

test('the total rate compares all services with the sale of products that the newest row tells', () => {
  const older = row('GE', 50, { total_gross: 5, info: { _lastUpdate: '2026-03-10T10:00:00Z' } });
  const newest = row('GE', 100, { info: { _lastUpdate: '2026-03-10T12:00:00Z' } });
  const rate = (...rows: unknown[]) => penetrationRate(sortByLastSale(rowsOf(...rows)));
  expect(rate(row('GE', 0, { total_gross: 1 }), older, newest)).toBe('15.0%');
  expect(rate(row('GE', 5, { total_gross: 0 }))).toBe('0.0%');
  expect(rate()).toBe('0%');
});

test('odd rows are left out without harm to the others, and a text as an answer is a failure', () => {
  expect(rowsOf(null, 'x', {}, row('GE', 1))).toHaveLength(2);
  expect(parseServices('')).toEqual({ success: true, rows: [] });
  expect(parseServices('<html>')).toEqual({ success: false, rows: [] });
  expect(getTotal({ list: [{ qtdy: 2 }, { qtdy: '3' }, { qtdy: 5 }], prop: 'qtdy' })).toBe(7);
});
