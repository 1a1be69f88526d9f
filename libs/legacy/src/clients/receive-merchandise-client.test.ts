import { afterEach, expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { withPermit } from '../../../platform/testing/with-permit';
import * as utilities from '../components/utilities';
import {
  ReceiveMerchandiseClient as client,
  type IStartOfReceiving,
} from './receive-merchandise-client';

const asPhone = (on: boolean) => vi.spyOn(utilities, 'isMobile').mockReturnValue(on);
afterEach(() => vi.restoreAllMocks());

/** An invoice and a protocol, as the methods take them. */
const [NUMBER, SERIES, SUPPLIER, PROTOCOL] = ['1', '1', '2', '9'] as const;

test('the start of a receiving goes out in the query, with the month before the day', async () => {
  asPhone(false);
  const calls = playServices(() => ({ body: { started: true } }));
  await withPermit(client).updateStartDateReceiving({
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

test.each([true, false])(
  'after a failure, each method gives its own sign of it (on a phone: %s)',
  async (isPhone) => {
    asPhone(isPhone);
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    playServices(() => ({ status: 500 }));
    expect(await withPermit(client).removeNfFromProtocol(NUMBER, SERIES, SUPPLIER, PROTOCOL)).toBe(
      'erro',
    );
    expect(
      await withPermit(client).addNfToProtocol(PROTOCOL, SUPPLIER, NUMBER, SERIES, 'ANA'),
    ).toEqual([]);
    // The address holds personal data, and stays out of the log.
    expect(JSON.stringify(log.mock.calls)).not.toContain('Pi_add');
    const created = String(
      await withPermit(client).createProtocol('1', '2', 'Ana', 'ABC1234', 'ANA'),
    );
    expect(created).toContain(isPhone ? 'error' : 'Request failed');
    await expect(withPermit(client).getNfByKey('3')).rejects.toThrow();
  },
);

test('the removal of an invoice is a success even if the answer’s text can’t be read', async () => {
  asPhone(true);
  playServices(() => ({ body: 'OK' }));
  expect(
    await withPermit(client).removeNfFromProtocol(NUMBER, SERIES, SUPPLIER, PROTOCOL),
  ).toMatchObject({
    status: 200,
  });
});

test('an answer without a list of invoices is a failure, unless it is empty', async () => {
  asPhone(false);
  const answers: unknown[] = ['a text', { an: 'object' }, 'null', [null, { nu_serie: '1' }]];
  playServices(() => ({ body: answers.shift() }));
  await expect(withPermit(client).getNfByKey('3')).rejects.toThrow();
  await expect(withPermit(client).getNfByKey('3')).rejects.toThrow();
  expect(await withPermit(client).getNfByKey('3')).toEqual([]);
  expect(await withPermit(client).getNfByKey('3')).toEqual([{ nu_serie: '1' }]);
});
