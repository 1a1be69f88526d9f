import 'fake-indexeddb/auto';
import { beforeEach, expect, test, vi } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import DailyClient from '../clients/daily-client';
import { dbDaily } from '../clients/databases';
import { isOver, loadChecklist } from './load-checklist';

const findOne = vi.spyOn(DailyClient, 'findOne');
const log = vi.spyOn(console, 'error').mockImplementation(() => {});
const executer = { storeId: 'B031', isExecuter: true, isGenericExecuter: true };
const load = (isConnected?: boolean) => loadChecklist('opening', { ...executer, isConnected });

const atService = checklist({ resolutions: [answer('b')], __v: 3 });
const unsent = checklist({ resolutions: [answer('a')], sync: false });

beforeEach(async () => {
  atStoreTime('08:00');
  vi.clearAllMocks();
  findOne.mockResolvedValue(atService);
  await dbDaily.removeAll();
});

test("the service's copy is kept for when the phone is offline", async () => {
  expect(await load(false)).toBeNull();
  const loaded = await load(true);
  expect(loaded).toMatchObject({ resolutions: [answer('b')], sync: true });
  expect(loaded).not.toHaveProperty('__v');
  expect(await load(false)).toEqual(loaded);
  // The app has just started, and doesn't know yet whether it is online.
  expect(await load(undefined)).toEqual(loaded);
  expect(findOne).toHaveBeenCalledExactlyOnceWith({ filters: { _id: 'opening', summary: true } });
  findOne.mockRejectedValueOnce(new Error('Failed to fetch'));
  expect(await load(true)).toEqual(loaded);
  expect(log).toHaveBeenCalledOnce();
});

test('answers that wait on the device win, also when they were saved while the service answered', async () => {
  findOne.mockImplementationOnce(async () => {
    await dbDaily.addOrUpdate(unsent);
    return atService;
  });
  expect(await load(true)).toMatchObject(unsent);
  expect(await load(true)).toMatchObject(unsent);
  expect(findOne).toHaveBeenCalledOnce();
});

test.each(['change', 'find'] as const)(
  'a device that fails to %s shows what the service tells',
  async (what) => {
    const broken = vi.spyOn(dbDaily, what).mockRejectedValue(new Error('Quota'));
    expect(await load(true)).toMatchObject({ resolutions: [answer('b')] });
    broken.mockRestore();
  },
);

test('an answer that the service has lost is sent again, but only once', async () => {
  const both = [answer('a', 1), answer('c', 7)];
  await dbDaily.addOrUpdate(checklist({ resolutions: both, sync: true }));
  findOne.mockResolvedValue(checklist({ resolutions: [answer('a', 1), answer('b', 2)] }));
  const resolutions = [answer('a', 1), answer('b', 2), answer('c', 7)];
  // At first the device has no room for the merged copy. Then the answer must not count as sent again.
  vi.spyOn(dbDaily, 'change').mockImplementationOnce(async (_, edit) => {
    edit(await dbDaily.get('opening'));
    throw new Error('Quota');
  });
  await load(true);
  expect(await load(true)).toMatchObject({ resolutions, completed: 3, sync: false });
  // The answer was sent, and the service has lost it a second time.
  await dbDaily.addOrUpdate({ _id: 'opening', sync: true });
  expect(await load(true)).toMatchObject({ resolutions: [answer('a', 1), answer('b', 2)] });
  expect(await dbDaily.findUnsent()).toEqual([]);
});

test('a checklist that begins anew under its old id takes over no answers', async () => {
  const createdAt = '2026-03-01T08:00:00.000Z';
  await dbDaily.addOrUpdate(checklist({ createdAt, resolutions: [answer('d', 9)], sync: true }));
  expect(await load(true)).toMatchObject({ resolutions: [answer('b')], sync: true });
});

test('an empty answer leaves the device as it was', async () => {
  findOne.mockResolvedValue('' as never);
  expect(await load(true)).toBeNull();
  expect(await dbDaily.getAll()).toEqual([]);
});

test.each([null, undefined])('a checklist dated %s can be answered', async (date) => {
  const resolutions = [answer(`of ${date}`)];
  const undated = { ...atService, createdAt: date as never, resolutions };
  findOne.mockResolvedValue(undated);
  expect(await load(true)).toMatchObject({ resolutions });
  expect(await load(false)).toMatchObject({ resolutions, sync: true });
  findOne.mockResolvedValue({ ...undated, resolutions: [] });
  // Another phone has wiped the answer: it is sent again.
  expect(await load(true)).toMatchObject({ resolutions, sync: false });
});

test('yesterday’s checklist is over, but its unsent answers stay on the device', async () => {
  await dbDaily.addOrUpdate(unsent);
  expect(await isOver('opening')).toBe(false);
  atStoreTime('00:10', '2026-03-03');
  expect(await isOver('opening')).toBe(true);
  expect(await load(true)).toBeNull();
  expect(await load(false)).toBeNull();
  // A user who saves at midnight doesn't wait for the service.
  expect(findOne).not.toHaveBeenCalled();
  expect(await dbDaily.findUnsent()).toEqual(['opening']);
});

test('a user who may only answer generic checklists asks for no others', async () => {
  await loadChecklist('opening', { ...executer, isExecuter: false, isConnected: true });
  expect(findOne.mock.lastCall?.[0].filters.type).toBe('CUSTOM');
});
