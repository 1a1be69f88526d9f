import { type IInvoiceItem, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { withPermit } from '../../../platform/testing/with-permit';
import { aLine, aRecord } from '../../testing/a-line';
import { joinLines } from '../invoice/joined-lines';
import { countKey } from './count-key';
import { acceptedQuantity, finishBody } from './finish-body';
import { recordCount } from './record-count';
import { type ReturnedItem, returnedLines } from './returned-lines';
import { uncountedItems } from './uncounted-items';

const invoice = {
  companyCode: 'Tessar',
  centerCode: 'B031',
  invoiceNumber: '88431',
  purchaseNumber: '4500081201',
  invoiceSituation: 'Aguardando Contagem',
  supplierCnpj: '11222333000181',
  invoiceSerie: '1',
};

test('the service gets the accepted lines first, then the returned ones with their reasons', async () => {
  const calls = playServices(() => ({}));
  const { item } = aLine({ sku: 9 });
  const short = { ...aRecord(8), date: '20260401', refusalReasonCode: '0007' };
  const [missing] = uncountedItems([item], []);
  const returned = [short, { ...missing, refusalReasonCode: '0012' }] as ReturnedItem[];
  await withPermit(MerchandiseReceiptClient).handleFinalizeInvoice(
    finishBody({ details: invoice, lines: [item] }, [aRecord(7), aRecord(8)], returned, 'ana'),
  );
  const { NfDetail, ...decision } = calls[0]?.body ?? {};
  const { invoiceSituation, ...identity } = invoice;
  expect(decision).toEqual({
    ...identity,
    // The service wants the company's code in place of its name.
    companyCode: 'BR07',
    user: 'ANA',
    function: 'finish',
  });
  const line = { ...item, countedItemQuantity: '1.000' };
  expect(NfDetail).toEqual([
    { ...line, materialShortText: 'PRODUTO 7', sku: ['7'] },
    {
      ...line,
      materialShortText: 'PRODUTO 8',
      sku: ['8'],
      date: '20260401',
      refusalReasonCode: '0007',
    },
    { ...line, sku: item.sku, countedItemQuantity: '0.000', refusalReasonCode: '0012' },
  ]);
});

test('a line is sent with the members of the invoice, even if the service’s cache has turned their numbers into texts', async () => {
  const sent = { invoiceItemQuantity: 2, palletBase: 10, line: 20, taxes: { icms: 1.8 } };
  const items = [8, 9].map((sku) => ({ ...aLine({ sku }).item, ...sent }) as IInvoiceItem);
  const calls = playServices(() => ({
    body: { message: [{}], details: [{ ...invoice, purchaseNumber: 4500081201 }], items },
  }));
  const [found] = await withPermit(MerchandiseReceiptClient).getInvoiceDetails(
    'B031',
    '4500081201',
    '88431',
  );
  const counted = { ...aRecord(8, '2'), invoiceItemQuantity: '2', palletBase: '10' };
  const read = { details: found?.details[0], lines: found?.items ?? [] };
  const returned = returnedLines([], uncountedItems(read.lines, [counted]));
  await withPermit(MerchandiseReceiptClient).handleFinalizeInvoice(
    finishBody(read, [counted], returned),
  );
  expect(calls[1]?.body).toMatchObject({
    purchaseNumber: 4500081201,
    NfDetail: [
      { sku: ['8'], ...sent },
      { sku: items[1]?.sku, ...sent },
    ],
  });
});

const pieces = { unit: 'UN', invoiced: ['24.000', '12.000'] };
const packs = { unit: 'FD', pack: '12', invoiced: ['2.000', '1.000'] };
const weight = { unit: 'KG', invoiced: ['10.100', '2.200'] };

test.each([
  { line: pieces, total: 36, sent: ['24.000', '12.000'] },
  { line: pieces, total: 30, sent: ['24.000', '6.000 returned'] },
  { line: pieces, total: 24, sent: ['24.000', '0.000 returned'] },
  { line: pieces, total: 10, sent: ['10.000 returned', '0.000 returned'] },
  { line: pieces, total: 0, sent: ['0.000 returned', '0.000 returned'] },
  { line: packs, total: 30, sent: ['2.000', '0.500 returned'] },
  { line: weight, total: 12.7, sent: ['10.100', '2.600'] },
  { line: weight, total: 13.5, sent: ['10.100', '2.200'] },
])('$total of a product on two lines ($line.unit) are sent as $sent', ({ line, total, sent }) => {
  const { product } = aLine({ ...line, invoiced: '' });
  const lines = line.invoiced.map((invoiced) => aLine({ ...line, invoiced }).item);
  const items = joinLines(lines);
  const counted = items.flatMap((item) => {
    const count = { item, product, entry: {}, total, pass: 'recount' } as const;
    return recordCount(count, '') ?? [];
  });
  const short = returnedLines(counted, uncountedItems(items, counted));
  const returned = short.map((row) => ({ ...row, refusalReasonCode: '0007' }));
  const { NfDetail } = finishBody({ details: invoice, lines }, counted, returned);
  const details = NfDetail as Record<string, string>[];
  expect(details.map(({ invoiceItemQuantity }) => invoiceItemQuantity)).toEqual(line.invoiced);
  expect(
    details.map(
      ({ countedItemQuantity, refusalReasonCode }) =>
        countedItemQuantity + (refusalReasonCode ? ' returned' : ''),
    ),
  ).toEqual(sent);
});

test('a comma in a quantity is a decimal point', () => {
  expect(acceptedQuantity({ ...aRecord(7), countedItemQuantity: '2,5' })).toBe('2.500');
});

test('one record counts for a product in two units', () => {
  const items = [aLine(), aLine({ sku: 8 }), aLine({ unit: 'FD' }), aLine({ sku: 9 })].map(
    ({ item }) => item,
  );
  expect(uncountedItems(items, [aRecord(7)])).toEqual([
    { ...items[1], countIsLower: false, uncounted: true },
    { ...items[3], countIsLower: false, uncounted: true },
  ]);
});

test('an invoice has the same key, however its numbers are written', () => {
  expect(countKey(' 004500081201', '000088431 ')).toBe('450008120188431');
  expect(countKey('4500081201', '88431')).toBe('450008120188431');
  const accessKey = '35260712ABC34501DE35550010000884311123456780';
  expect(countKey('4500081201', accessKey)).toBe('450008120188431');
});
