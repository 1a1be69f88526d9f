import { HttpError } from '@mobile/platform';
import { expect, test, vi } from 'vitest';
import { callUnanswered } from '../../../platform/testing/call-unanswered';
import { playServices } from '../../testing/play-services';
import ActiveDirectoryClient from './active-directory-client';
import SecurityClient from './security-client';
import StoreClient from './store-client';

const down = () => playServices(() => ({ status: 500, body: { why: 'down' } }));

test('stores and people are asked for by encoded values, each with its own headers', async () => {
  const calls = playServices(() => ({ body: [] }));
  await StoreClient.getByAplicativoId('a&b');
  await StoreClient.getByAplicativoIdGrouped('a');
  await StoreClient.getStoreByID('a/b');
  await StoreClient.getStoreByRegions();
  await SecurityClient.findStoresCanUse('region');
  await ActiveDirectoryClient.getAllDataByUserAdOrEmail('ana@x');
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

test('a failure raises, or gives the empty form that the operation promises', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  down();
  await expect(StoreClient.getByAplicativoId('a')).rejects.toThrow(HttpError);
  await expect(ActiveDirectoryClient.getByUserAd('a')).rejects.toThrow(HttpError);
  expect(await StoreClient.getStoreByID('a')).toEqual({});
  expect(await StoreClient.getStoreByRegions('1')).toBe('error');
  expect(await SecurityClient.findAllStores()).toEqual([]);
  expect(await SecurityClient.findPermissions({})).toEqual({});
  expect(log.mock.calls).toEqual([
    ['StoreClientError when getStoresByID: ', 'Request failed with status code 500'],
    ['Request failed with status code 500', { why: 'down' }],
  ]);
});

test.each([
  [() => StoreClient.getStoreByID('a'), {}],
  [() => StoreClient.getStoresByTypeAndAd('ana', 'a'), {}],
  [() => StoreClient.getStoreByRegions(), 'error'],
  [() => StoreClient.getByAplicativoId('a'), undefined],
  [() => ActiveDirectoryClient.getByEmail('ana@x'), undefined],
  [() => ActiveDirectoryClient.getAllDataByUserAdOrEmail('ana'), undefined],
])('%o without an answer fails in its own way after 60 seconds', async (call, outcome) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const ended = callUnanswered(call, 60_000);
  if (outcome) expect(await ended).toEqual(outcome);
  else await expect(ended).rejects.toThrow('Request timed out');
});

test('without a login nothing is asked', async () => {
  const calls = down();
  expect(await StoreClient.getStoresByTypeAndAd('', 'a')).toEqual({});
  expect(Object.values(await StoreClient.getByDefaultStore(''))).toEqual([false, false, false]);
  expect(calls).toEqual([]);
});
