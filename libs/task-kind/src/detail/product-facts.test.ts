import { expect, test } from 'vitest';
import { restockReason } from './product-facts';

const NOT_LOADED = undefined;

// The stock of the loaded product decides, otherwise that in the alert. Only a stock of 0 means sold out: below 0 the
// record is wrong, and there may be some to restock.
test.each([
  [12, { stockInventory: '0.000' }, 'Sem estoque'],
  [12, { stockInventory: undefined }, 'Sem estoque'],
  [0, { stockInventory: '-3' }, 'Repor gôndola'],
  [12, NOT_LOADED, 'Repor gôndola'],
  [0, NOT_LOADED, 'Sem estoque'],
  [undefined, NOT_LOADED, 'Repor gôndola'],
])(
  'with a stock of %s in the alert, and the product %j, the reason is "%s"',
  (stock, product, reason) => {
    expect(restockReason({ stock }, product)).toBe(reason);
  },
);
