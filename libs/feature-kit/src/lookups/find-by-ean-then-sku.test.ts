import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { withPermit } from '../../../platform/testing/with-permit';
import { findByEanThenSku } from './find-by-ean-then-sku';

const BOTH = { ean: 'ean', sku: 'sku' };
const found = { status: 200, body: { longName: 'Pão' } };
const nothing = { status: 200, body: '' };
const failed = { status: 500 };
const timedOut = { status: 504 };

interface Row {
  what: string;
  codes: { ean?: string; sku?: string };
  /** What the service answers to each code. */
  answers?: { ean?: object; sku?: object };
  reasonFrom?: 'last' | 'sku';
  name?: string;
  status: number;
  /** The codes that the service was asked for. */
  asked: string;
}

test.each<Row>([
  {
    what: 'a product is found by its EAN',
    codes: BOTH,
    answers: { ean: found },
    name: 'Pão',
    status: 200,
    asked: 'ean',
  },
  {
    what: 'a product is found by its SKU when the EAN is unknown',
    codes: BOTH,
    answers: { ean: nothing, sku: found },
    name: 'Pão',
    status: 200,
    asked: 'ean sku',
  },
  {
    what: 'a product is found by its SKU when the call by EAN gets no answer',
    codes: BOTH,
    answers: { ean: timedOut, sku: found },
    name: 'Pão',
    status: 200,
    asked: 'ean sku',
  },
  {
    what: 'a product without an EAN is found by its SKU',
    codes: { sku: 'sku' },
    answers: { sku: found },
    name: 'Pão',
    status: 200,
    asked: 'sku',
  },
  {
    what: 'when both calls find nothing, the last one gives the status',
    codes: BOTH,
    answers: { ean: nothing, sku: failed },
    status: 500,
    asked: 'ean sku',
  },
  {
    what: 'when only the call by SKU may give the status, but there is no SKU, the status is 400',
    codes: { ean: 'ean' },
    answers: { ean: timedOut },
    reasonFrom: 'sku',
    status: 400,
    asked: 'ean',
  },
  { what: 'without any code nothing is asked', codes: { ean: '' }, status: 400, asked: '' },
])('$what', async ({ codes, answers = {}, reasonFrom, name, status, asked }) => {
  const calls = playServices(({ body }) => answers[(body.ean || body.sku) as 'ean' | 'sku'] ?? {});
  const lookup = await findByEanThenSku(withPermit, codes, { store: 'B031' }, { reasonFrom });
  expect([lookup.product?.longName, lookup.status]).toEqual([name, status]);
  expect(calls.map(({ body }) => body.ean || body.sku).join(' ')).toBe(asked);
});

test('an addition for the call by EAN is left out of the call by SKU', async () => {
  const calls = playServices(() => nothing);
  await findByEanThenSku(withPermit, BOTH, { store: 'B031' }, { byEan: { brigada: true } });
  expect(calls.map(({ body }) => Boolean(body.brigade))).toEqual([true, false]);
});
