import { beforeEach, expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import AuditPriceClient from './audit-price-client';
import DonnationsClient from './donnations-client';
import EXClient from './exchange-currency-client';
import ManageDBClient from './manage-db-client';
import MerchandiseReceiptClient from './merchandise-receipt-client';
import OrderStoreClient from './order-store-client';
import QidClient from './qid-client';
import TasksClient from './tasks-client';
import ValidateNFeClient from './validate-nfe-client';
import ValidityBrigadeClient from './validity-brigade-client';

/** The phone's own client, which sends each call only once. */
const request = vi.hoisted(() => vi.fn(async () => ({ status: 200, headers: {}, data: '{}' })));

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => true, getPlatform: () => 'android' },
  CapacitorHttp: { request },
}));
vi.mock('@team_tovi/kelpa', () => ({ Api: { snackbar: { error: () => {} } } }));

beforeEach(() => {
  request.mockClear();
  vi.stubGlobal('location', { origin: 'https://localhost' });
  vi.stubGlobal('navigator', { userAgent: 'the page' });
});

const any = { products: [], params: {} } as never;

test.each([
  ['an order', () => withPermit(OrderStoreClient).create(any)],
  ['a write-off', () => withPermit(QidClient).create(any)],
  ['a donation', () => withPermit(DonnationsClient).create(any)],
  ['a voucher', () => withPermit(EXClient).createVoucher(any)],
  ['a refused invoice', () => withPermit(MerchandiseReceiptClient).handleInvoiceRefusal(any)],
  ['a finished invoice', () => withPermit(MerchandiseReceiptClient).handleFinalizeInvoice(any)],
  ['goods that leave', () => withPermit(ValidateNFeClient).validateNFe('77', 'ANA')],
  [
    'the person who takes the goods',
    () => withPermit(ValidateNFeClient).saveValidateNFe(any, any, 'ANA'),
  ],
  ['an audited price', () => withPermit(AuditPriceClient).create(any)],
  ['a new competitor', () => withPermit(ManageDBClient).createCompetitor(any)],
  ['a label', () => withPermit(TasksClient).printMobileNow('', '', '', '', '', '')],
  ['the label of a task', () => withPermit(TasksClient).print([])],
  ['an expiry date', () => withPermit(ValidityBrigadeClient).insertValidity(any)],
  ['an expiry date that is removed', () => withPermit(ValidityBrigadeClient).removeValidity(any)],
])('%s never goes out through a web view that may send it twice', async (_, send) => {
  const byPage = playServices(() => ({}));
  await send();
  expect(byPage).toEqual([]);
  expect(request).toHaveBeenCalledTimes(1);
});
