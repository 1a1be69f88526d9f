import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { to } from '../../../platform/testing/to';
import { findByEanThenSku } from './find-by-ean-then-sku';

const BOTH = { ean: 'ean', sku: 'sku' };
const found = { status: 200, body: { longName: 'Pão' } };
const nothing = { status: 200, body: '' };
const failed = { status: 500 };
const timedOut = { status: 504 };

test.each([
  ['by EAN', BOTH, { ean: found }, 'last', 'Pão', 200, 'ean'],
  [
    'by SKU when the EAN is unknown',
    BOTH,
    { ean: nothing, sku: found },
    'last',
    'Pão',
    200,
    'ean sku',
  ],
  ['by SKU when the EAN fails', BOTH, { ean: failed, sku: found }, 'last', 'Pão', 200, 'ean sku'],
  ['by SKU without an EAN', { sku: 'sku' }, { sku: found }, 'last', 'Pão', 200, 'sku'],
  [
    'nowhere: the last call tells why',
    BOTH,
    { ean: nothing, sku: failed },
    'last',
    undefined,
    500,
    'ean sku',
  ],
  ['nowhere: nobody answers', BOTH, { ean: timedOut, sku: found }, 'sku', undefined, 504, 'ean'],
  [
    'nowhere: only the SKU has a say',
    { ean: 'ean' },
    { ean: nothing },
    'sku',
    undefined,
    400,
    'ean',
  ],
  ['nowhere: no codes', { ean: '', sku: undefined }, {}, 'last', undefined, 400, ''],
] as const)('a product is found %s', async (_, codes, answers, words, name, status, asked) => {
  const calls = playServices(({ body }) => answers[(body.ean || body.sku) as keyof typeof answers]);
  const lookup = await findByEanThenSku(to, codes, { store: 'B031' }, { words });
  expect([lookup.product?.longName, lookup.status]).toEqual([name, status]);
  expect(calls.map(({ body }) => body.ean || body.sku).join(' ')).toBe(asked);
});

test('what only the bar code is asked for stays out of the second call', async () => {
  const calls = playServices(() => nothing);
  await findByEanThenSku(to, BOTH, { store: 'B031' }, { byEan: { brigada: true } });
  expect(calls.map(({ body }) => Boolean(body.brigade))).toEqual([true, false]);
});
