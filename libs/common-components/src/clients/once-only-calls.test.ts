import { beforeEach, expect, test, vi } from 'vitest';
import { to } from '../../../platform/testing/to';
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
  ['an order', () => to(OrderStoreClient).create(any)],
  ['a write-off', () => to(QidClient).create(any)],
  ['a donation', () => to(DonnationsClient).create(any)],
  ['a voucher', () => to(EXClient).createVoucher(any)],
  ['a refused invoice', () => to(MerchandiseReceiptClient).handleInvoiceRefusal(any)],
  ['a finished invoice', () => to(MerchandiseReceiptClient).handleFinalizeInvoice(any)],
  ['goods that leave', () => to(ValidateNFeClient).validateNFe('77', 'ANA')],
  ['the person who takes the goods', () => to(ValidateNFeClient).saveValidateNFe(any, any, 'ANA')],
  ['an audited price', () => to(AuditPriceClient).create(any)],
  ['a new competitor', () => to(ManageDBClient).createCompetitor(any)],
  ['a label', () => to(TasksClient).printMobileNow('', '', '', '', '', '')],
  ['the label of a task', () => to(TasksClient).print([])],
  ['an expiry date', () => to(ValidityBrigadeClient).insertValidity(any)],
  ['an expiry date that is removed', () => to(ValidityBrigadeClient).removeValidity(any)],
])('%s never goes out through a web view that may send it twice', async (_, send) => {
  const byPage = playServices(() => ({}));
  await send();
  expect(byPage).toEqual([]);
  expect(request).toHaveBeenCalledTimes(1);
});
