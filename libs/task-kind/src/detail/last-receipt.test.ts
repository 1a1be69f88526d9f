import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { receiptFact } from './last-receipt';

// A product that was never received reads "-". If the ERP's date or time can't be read, there is no text. A time that
// comes as a number has lost its leading zero.
test.each([
  ['20270105', '083000', 'ter 05 jan. 2027 · 08:30 hrs'],
  [20270105, 183000, 'ter 05 jan. 2027 · 18:30 hrs'],
  [undefined, undefined, '-'],
  ['00000000', '000000', undefined],
  ['20270105', undefined, undefined],
  [20270105, 83000, 'ter 05 jan. 2027 · 08:30 hrs'],
  ['0000-00-00', '000000', undefined],
])('a receipt of %s at %s reads "%s"', (invoiceEntryDate, invoiceEntryTime, text) => {
  const product = { invoiceEntryDate, invoiceEntryTime } as unknown as IProduct;
  expect(receiptFact(product).value).toBe(text);
});
