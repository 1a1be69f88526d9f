import { HttpError } from '@mobile/platform';
import { expect, test, vi } from 'vitest';
import { callUnanswered } from '../../../platform/testing/call-unanswered';
import { to } from '../../../platform/testing/to';
import { playServices } from '../../testing/play-services';
import ActiveDirectoryClient from './active-directory-client';
import SecurityClient from './security-client';
import StoreClient from './store-client';

const down = () => playServices(() => ({ status: 500, body: { why: 'down' } }));

test('stores and people are asked for by encoded values, each with its own headers', async () => {
  const calls = playServices(() => ({ body: [] }));
  await to(StoreClient).getByAplicativoId('a&b');
  await to(StoreClient).getByAplicativoIdGrouped('a');
  await to(StoreClient).getStoreByID('a/b');
  await to(StoreClient).getStoreByRegions();
  await to(SecurityClient).findStoresCanUse('region');
  await to(ActiveDirectoryClient).getAllDataByUserAdOrEmail('ana@x');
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
  await expect(to(StoreClient).getByAplicativoId('a')).rejects.toThrow(HttpError);
  await expect(to(ActiveDirectoryClient).getByUserAd('a')).rejects.toThrow(HttpError);
  expect(await to(StoreClient).getStoreByID('a')).toEqual({});
  expect(await to(StoreClient).getStoreByRegions('1')).toBe('error');
  expect(await to(SecurityClient).findAllStores()).toEqual([]);
  expect(await to(SecurityClient).findPermissions({})).toEqual({});
  expect(log.mock.calls).toEqual([
    ['StoreClientError when getStoresByID: ', 'Request failed with status code 500'],
    ['Request failed with status code 500', { why: 'down' }],
  ]);
});

const RAISES = 'an error';

test.each([
  ['getStoreByID', {}, () => to(StoreClient).getStoreByID('a')],
  ['getStoresByTypeAndAd', {}, () => to(StoreClient).getStoresByTypeAndAd('ana', 'a')],
  ['getStoreByRegions', 'error', () => to(StoreClient).getStoreByRegions()],
  ['getByAplicativoId', RAISES, () => to(StoreClient).getByAplicativoId('a')],
  ['getByEmail', RAISES, () => to(ActiveDirectoryClient).getByEmail('ana@x')],
  [
    'getAllDataByUserAdOrEmail',
    RAISES,
    () => to(ActiveDirectoryClient).getAllDataByUserAdOrEmail('ana'),
  ],
])('after 60 seconds without an answer, `%s` gives %j', async (_, outcome, call) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const ended = callUnanswered<unknown>(call, 60_000);
  if (outcome === RAISES) await expect(ended).rejects.toThrow('Request timed out');
  else expect(await ended).toEqual(outcome);
});

test('without a login nothing is asked', async () => {
  const calls = down();
  expect(await to(StoreClient).getStoresByTypeAndAd('', 'a')).toEqual({});
  expect(Object.values(await to(StoreClient).getByDefaultStore(''))).toEqual([false, false, false]);
  expect(calls).toEqual([]);
});
