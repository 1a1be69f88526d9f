import { HttpError } from '@mobile/platform';
import { expect, test, vi } from 'vitest';
import { callUnanswered } from '../../../platform/testing/call-unanswered';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import ActiveDirectoryClient from './active-directory-client';
import SecurityClient from './security-client';
import StoreClient from './store-client';

const down = () => playServices(() => ({ status: 500, body: { why: 'down' } }));

test('stores and people are asked for by encoded values, each with its own headers', async () => {
  const calls = playServices(() => ({ body: [] }));
  await withPermit(StoreClient).getByAplicativoId('a&b');
  await withPermit(StoreClient).getByAplicativoIdGrouped('a');
  await withPermit(StoreClient).getStoreByID('a/b');
  await withPermit(StoreClient).getStoreByRegions();
  await withPermit(SecurityClient).findStoresCanUse('region');
  await withPermit(ActiveDirectoryClient).getAllDataByUserAdOrEmail('ana@x');
  expect(calls.map(({ path }) => path)).toEqual([
    '/store/find/flagIdCrm?ids=a%26b&onlyOndra=true',
    '/store/find/flagIdCrm?grouped=true&ids=a',
    '/store/find/store/a%2Fb',
    '/security/v1/stores',
    '/security/v1/stores/find/summary/region',
    '/directory/find_all/ana%40x',
  ]);
  expect(calls[0]?.headers).toEqual({
    'Access-Control-Allow-Origin': '*',
    'Content-Type': 'application/json',
    Authorization: 'Bearer ',
  });
  expect(calls[5]?.headers).toEqual({
    apiKey: expect.stringMatching(/^\w{32}$/),
    'Content-Type': 'application/json',
  });
});

test('each call answers a failure in its own way: by an error, or by an empty value', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  down();
  await expect(withPermit(StoreClient).getByAplicativoId('a')).rejects.toThrow(HttpError);
  await expect(withPermit(ActiveDirectoryClient).getByUserAd('a')).rejects.toThrow(HttpError);
  expect(await withPermit(StoreClient).getStoreByID('a')).toEqual({});
  expect(await withPermit(StoreClient).getStoreByRegions('1')).toBe('error');
  expect(await withPermit(SecurityClient).findAllStores()).toEqual([]);
  expect(await withPermit(SecurityClient).findPermissions({})).toEqual({});
  expect(log.mock.calls).toEqual([
    ['StoreClientError when getStoresByID: ', 'Request failed with status code 500'],
    ['Request failed with status code 500', { why: 'down' }],
  ]);
});

const RAISES = 'an error';

test.each([
  ['getStoreByID', {}, () => withPermit(StoreClient).getStoreByID('a')],
  ['getStoresByTypeAndAd', {}, () => withPermit(StoreClient).getStoresByTypeAndAd('ana', 'a')],
  ['getStoreByRegions', 'error', () => withPermit(StoreClient).getStoreByRegions()],
  ['getByAplicativoId', RAISES, () => withPermit(StoreClient).getByAplicativoId('a')],
  ['getByEmail', RAISES, () => withPermit(ActiveDirectoryClient).getByEmail('ana@x')],
  [
    'getAllDataByUserAdOrEmail',
    RAISES,
    () => withPermit(ActiveDirectoryClient).getAllDataByUserAdOrEmail('ana'),
  ],
])('after 60 seconds without an answer, `%s` gives %j', async (_, outcome, call) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const ended = callUnanswered<unknown>(call, 60_000);
  if (outcome === RAISES) await expect(ended).rejects.toThrow('Request timed out');
  else expect(await ended).toEqual(outcome);
});

test('without a login nothing is asked', async () => {
  const calls = down();
  expect(await withPermit(StoreClient).getStoresByTypeAndAd('', 'a')).toEqual({});
  expect(Object.values(await withPermit(StoreClient).getByDefaultStore(''))).toEqual([
    false,
    false,
    false,
  ]);
  expect(calls).toEqual([]);
});
