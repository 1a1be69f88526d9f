import 'fake-indexeddb/auto';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import DailyClient from '../clients/daily-client';
import { dbDaily, dbSumary } from '../clients/databases';
import type { Daily } from '../daily';
import { loadSummary } from './load-summary';

const find = vi.spyOn(DailyClient, 'find');
vi.spyOn(console, 'error').mockImplementation(() => {});
SettingsClient.setState({ USER_DETAIL: { sAMAccountName: 'DIEGO' } } as never);

const user = { storeId: 'B031', isExecuter: true, isGenericExecuter: false };
const offline = { ...user, isConnected: false };
const summary = (type: Daily['type'], more: Partial<Daily> = {}) => {
  const { categories, resolutions, ...rest } = checklist({ _id: type, type, ...more });
  return rest;
};
const typesOf = ({ checklists }: { checklists: Daily[] }) => checklists.map(({ type }) => type);

beforeEach(async () => {
  atStoreTime('08:00');
  vi.clearAllMocks();
  find.mockResolvedValue([summary('CLOSE'), summary('CUSTOM'), summary('OPEN', { __v: 1 })]);
  await Promise.all([dbDaily.removeAll(), dbSumary.removeAll()]);
});

test('offline, the last list is shown, but only for the same store and day, and to users to whom it is offered', async () => {
  expect(await loadSummary(offline)).toEqual({ checklists: [], isUnavailable: true });
  expect(typesOf(await loadSummary(user))).toEqual(['OPEN', 'CUSTOM', 'CLOSE']);
  const canNotFinish = { $nin: ['DIEGO'] };
  expect(find).toHaveBeenCalledExactlyOnceWith({
    filters: { store: 'B031', summary: true, canNotFinish },
  });
  expect(typesOf(await loadSummary(offline))).toEqual(['OPEN', 'CUSTOM', 'CLOSE']);
  find.mockRejectedValueOnce(new Error('Failed to fetch'));
  expect(typesOf(await loadSummary(user))).toEqual(['OPEN', 'CUSTOM', 'CLOSE']);

  // `canNotFinish` names the users to whom a checklist isn't offered.
  await dbSumary.addOrUpdate({ _id: 'OPEN', canNotFinish: ['DIEGO'] });
  expect(typesOf(await loadSummary(offline))).toEqual(['CUSTOM', 'CLOSE']);
  expect(typesOf(await loadSummary({ ...offline, storeId: 'B034' }))).toEqual([]);
  atStoreTime('08:00', '2026-03-03');
  expect(typesOf(await loadSummary(offline))).toEqual([]);
});

test("yesterday's lists leave the device with the next load of their store", async () => {
  const yesterday = { createdAt: '2026-03-01T08:00:00.000Z' };
  await dbSumary.addOrUpdate({ _id: 'old', store: 'B031', canNotFinish: [], ...yesterday });
  await dbSumary.addOrUpdate({ _id: 'other store', store: 'B034', canNotFinish: [], ...yesterday });
  await loadSummary(user);
  const ids = async () => (await dbSumary.getAll()).map(({ id }) => id).sort();
  await expect.poll(ids).toEqual(['CLOSE', 'CUSTOM', 'OPEN', 'other store']);
});

test('answers that wait on the device are counted', async () => {
  await loadSummary(user);
  await dbSumary.addOrUpdate({ _id: 'OPEN', completed: 3, pending: 1 });
  const counts = async () => {
    const { completed, pending } = (await loadSummary(user)).checklists[0] ?? {};
    return [completed, pending];
  };
  await dbDaily.addOrUpdate(checklist({ _id: 'OPEN', resolutions: [answer('a')], sync: false }));
  expect(await counts()).toEqual([3, 1]);
  // Once nothing waits on the device, the service's own counts hold.
  await dbDaily.addOrUpdate({ _id: 'OPEN', sync: true });
  expect(await counts()).toEqual([0, 4]);
});

test('a device without room shows what the service tells', async () => {
  vi.spyOn(dbSumary, 'change').mockRejectedValueOnce(new Error('Quota'));
  expect(typesOf(await loadSummary(user))).toEqual(['OPEN', 'CUSTOM', 'CLOSE']);
});

test.each([
  ['a store', { ...user, storeId: undefined }],
  ['the right to answer', { ...user, isExecuter: false }],
])('for a user without %s, no checklists are loaded', async (_, executer) => {
  expect(await loadSummary(executer)).toEqual({ checklists: [] });
  expect(find).not.toHaveBeenCalled();
});
