import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { to } from '../../../platform/testing/to';
import { findByEanThenSku } from './find-by-ean-then-sku';

const BOTH = { ean: 'ean', sku: 'sku' };
const found = { status: 200, body: { longName: 'Pão' } };
const nothing = { status: 200, body: '' };
const failed = { status: 500 };
const timedOut = { status: 504 };

interface Row {
  how: string;
  codes: { ean?: string; sku?: string };
  /** What the service answers to each code. */
  answers?: { ean?: object; sku?: object };
  words?: 'last' | 'sku';
  name?: string;
  status: number;
  /** The codes that the service was asked for. */
  asked: string;
}

test.each<Row>([
  { how: 'by EAN', codes: BOTH, answers: { ean: found }, name: 'Pão', status: 200, asked: 'ean' },
  {
    how: 'by SKU when the EAN is unknown',
    codes: BOTH,
    answers: { ean: nothing, sku: found },
    name: 'Pão',
    status: 200,
    asked: 'ean sku',
  },
  {
    how: 'by SKU when the EAN fails',
    codes: BOTH,
    answers: { ean: failed, sku: found },
    name: 'Pão',
    status: 200,
    asked: 'ean sku',
  },
  {
    how: 'by SKU without an EAN',
    codes: { sku: 'sku' },
    answers: { sku: found },
    name: 'Pão',
    status: 200,
    asked: 'sku',
  },
  {
    how: 'nowhere: the last call tells why',
    codes: BOTH,
    answers: { ean: nothing, sku: failed },
    status: 500,
    asked: 'ean sku',
  },
  {
    how: 'nowhere: nobody answers',
    codes: BOTH,
    answers: { ean: timedOut, sku: found },
    words: 'sku',
    status: 504,
    asked: 'ean',
  },
  {
    how: 'nowhere: only the SKU has a say',
    codes: { ean: 'ean' },
    answers: { ean: nothing },
    words: 'sku',
    status: 400,
    asked: 'ean',
  },
  { how: 'nowhere: no codes', codes: { ean: '' }, status: 400, asked: '' },
])('a product is found $how', async ({ codes, answers = {}, words, name, status, asked }) => {
  const calls = playServices(({ body }) => answers[(body.ean || body.sku) as 'ean' | 'sku'] ?? {});
  const lookup = await findByEanThenSku(to, codes, { store: 'B031' }, { words });
  expect([lookup.product?.longName, lookup.status]).toEqual([name, status]);
  expect(calls.map(({ body }) => body.ean || body.sku).join(' ')).toBe(asked);
});

test('what is only asked for with the bar code is left out of the second call, by SKU', async () => {
  const calls = playServices(() => nothing);
  await findByEanThenSku(to, BOTH, { store: 'B031' }, { byEan: { brigada: true } });
  expect(calls.map(({ body }) => Boolean(body.brigade))).toEqual([true, false]);
});
