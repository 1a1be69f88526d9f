import { afterEach, expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { to } from '../../../platform/testing/to';
import * as utilities from '../components/utilities';
import {
  ReceiveMerchandiseClient as client,
  type IStartOfReceiving,
} from './receive-merchandise-client';

const asPhone = (on: boolean) => vi.spyOn(utilities, 'isMobile').mockReturnValue(on);
afterEach(() => vi.restoreAllMocks());

test('values reach the gateway whole, with the key alone and the month first', async () => {
  asPhone(false);
  const calls = playServices(() => ({ body: { started: true } }));
  await to(client).updateStartDateReceiving({
    idProtocolo: '9',
    inicioRecebimento: '01/02/2025 08:05:09',
    nomeTransportador: 'Silva & Filhos',
  } as IStartOfReceiving);
  const [{ path, headers, body } = { path: '', headers: {}, body: undefined }] = calls;
  expect(Object.fromEntries(new URLSearchParams(path.split('?')[1]))).toEqual({
    idProtocolo: '9',
    inicioRecebimento: '02/01/2025 08:05:09',
    nomeTransportador: 'Silva & Filhos',
  });
  expect(Object.keys(headers).sort()).toEqual(['Content-Type', 'apiKey']);
  expect(body).toEqual({});
});

test.each([[true], [false]])('what a failure becomes, on a phone: %s', async (isPhone) => {
  asPhone(isPhone);
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  playServices(() => ({ status: 500 }));
  expect(await to(client).removeNfFromProtocol('1', '1', '2', 'null')).toBe('erro');
  expect(await to(client).addNfToProtocol('9', '2', '1', '1', 'ANA')).toEqual([]);
  expect(JSON.stringify(log.mock.calls)).not.toContain('Pi_add');
  const created = String(await to(client).createProtocol('1', '2', 'Ana', 'ABC1234', 'ANA'));
  expect(created).toContain(isPhone ? 'error' : 'Request failed');
  await expect(to(client).getNfByKey('3')).rejects.toThrow();
});

test('an invoice has left its protocol whatever the answer says beside its status', async () => {
  asPhone(true);
  playServices(() => ({ body: 'OK' }));
  expect(await to(client).removeNfFromProtocol('1', '1', '2', '9')).toMatchObject({ status: 200 });
});

test('invoices are a list of records, or a failure', async () => {
  asPhone(false);
  const answers: unknown[] = ['a text', { an: 'object' }, 'null', [null, { nu_serie: '1' }]];
  playServices(() => ({ body: answers.shift() }));
  await expect(to(client).getNfByKey('3')).rejects.toThrow();
  await expect(to(client).getNfByKey('3')).rejects.toThrow();
  expect(await to(client).getNfByKey('3')).toEqual([]);
  expect(await to(client).getNfByKey('3')).toEqual([{ nu_serie: '1' }]);
});
