import { expect, test } from 'vitest';
import { scanProduct } from './scan-product';
import type { IScanRequest } from './scan-request';

const asked: IScanRequest[] = [];
const scanner = {
  showScanner: (request: IScanRequest) => void asked.push(request),
  handleError(error: object): never {
    throw error;
  },
};

test('the next screen gets the data that `toData` makes of the product', async () => {
  scanProduct(scanner, {
    route: '/item',
    lookup: async ({ type, value }) => ({ name: `${type} ${value}` }),
    toData: ({ name }, { value }) => ({ name, value }),
  });
  const request = asked.pop();
  expect(request).toMatchObject({
    activeTypes: ['ean', 'sku'],
    typeToScan: 'ean',
    canManualInput: true,
    routeToRedirectAfterRead: '/item',
  });
  expect(await request?.handleScanResult?.('789', 'ean')).toEqual({
    name: 'ean 789',
    value: '789',
  });
  // Every code but an EAN is looked up as an SKU.
  expect(await request?.handleScanResult?.('12', 'dun14')).toEqual({
    name: 'sku 12',
    value: '12',
  });
});

test('when no product is found, the scanner says why, and no data is made for the next screen', async () => {
  const failure = { type: 'ean', value: '789', title: 'Produto não encontrado', description: '…' };
  scanProduct(scanner, {
    manual: false,
    lookup: async (_, handleError) => handleError(failure as never),
    toData: () => expect.unreachable(),
  });
  const request = asked.pop();
  expect(request?.canManualInput).toBe(false);
  await expect(request?.handleScanResult?.('789', 'ean')).rejects.toBe(failure);
});
