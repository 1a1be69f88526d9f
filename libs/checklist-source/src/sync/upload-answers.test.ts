import 'fake-indexeddb/auto';
import { createSharedState } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import { clock, HttpError } from '@mobile/platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { answer, checklist } from '../../testing/checklists';
import DailyClient from '../clients/daily-client';
import { dbDaily } from '../clients/databases';
import type { Checklists } from '../contexts/create-checklists';
import { type Daily, getLocalPhotos } from '../daily';
import { showSnack } from '../show-snack';
import { saveAnswer } from './save-answer';
import { uploadAnswers } from './upload-answers';

vi.mock('../show-snack');
vi.spyOn(console, 'error').mockImplementation(() => {});

/** The service, which has the checklist without answers. */
let atService: Daily;
let storedPhotos: number;
const photo = vi.spyOn(DailyClient, 'uploadResolutionPhoto');
const read = vi.spyOn(DailyClient, 'findOne');
const put = vi.spyOn(DailyClient, 'update');
const remove = vi.spyOn(StorageClient, 'delete');

const handleAnalytics = vi.fn();
const state = createSharedState({
  isSynchronizing: false,
  handleAnalytics,
} as unknown as Checklists);
state.set({
  setPhotosToDelete: (next) =>
    state.set({
      photosToDelete: (next as (names: string[]) => string[])(state.get().photosToDelete),
    }),
});
const run = () => uploadAnswers(state, true);
/** Keeps the checklist as a save does. The content of each photo's file is made from its name. */
async function keep(daily: Daily): Promise<boolean> {
  const files = Object.fromEntries(getLocalPhotos(daily).map((name) => [name, `${name} file`]));
  return Boolean(await dbDaily.change(daily._id, () => ({ ...daily, sync: false }), files));
}

beforeEach(async () => {
  vi.clearAllMocks();
  await dbDaily.removeAll();
  state.set({ photosToDelete: [] });
  atService = checklist();
  storedPhotos = 0;
  photo.mockImplementation(async () => ({ name: `checklist/B031/${++storedPhotos}.png` }));
  read.mockImplementation(async ({ filters }) => ({ ...atService, _id: filters._id }));
  put.mockImplementation(async (_, body) => {
    atService = { ...atService, ...body };
    return true;
  });
  remove.mockResolvedValue(undefined);
});

test('answers reach the service with the names of their photos, beside those of colleagues', async () => {
  await keep(checklist({ resolutions: [answer('a', 1, { images: ['first', 'second'] })] }));
  atService = checklist({ state: 'REVISION', resolutions: [answer('b')] });
  await run();
  const images = ['checklist/B031/1.png', 'checklist/B031/2.png'];
  const sent = { state: 'REVISION', resolutions: [answer('b'), answer('a', 1, { images })] };
  expect(atService).toMatchObject(sent);
  expect(await dbDaily.get('opening')).toMatchObject({ ...sent, sync: true });
  expect(await dbDaily.readFile('first')).toBeUndefined();
  expect(photo).toHaveBeenCalledWith('opening', {
    id: 'a',
    photo: { file: 'first file', extension: 'png', filepath: 'checklist/B031' },
  });
  expect(read).toHaveBeenCalledWith({ filters: { _id: 'opening', summary: true } });
  expect(handleAnalytics).toHaveBeenCalledExactlyOnceWith('CHECKLIST_OPEN_ACTIVITY_COMPLET');
  expect(state.get().isSynchronizing).toBe(false);
});

const lost = new HttpError('Failed to fetch');
test.each([
  ['a photo can’t be sent', () => photo.mockRejectedValueOnce(lost)],
  ['a sent photo gets no name', () => photo.mockResolvedValueOnce('' as never)],
  ['the service’s copy can’t be read', () => read.mockRejectedValueOnce(lost)],
  ['the service’s copy is empty', () => read.mockResolvedValueOnce('' as never)],
  [
    'the device’s copy can’t be read',
    () => vi.spyOn(dbDaily, 'get').mockRejectedValueOnce(new Error('Unreadable')),
  ],
  ['the answers can’t be sent', () => put.mockResolvedValueOnce(false)],
])('if %s, the checklist stays on the device, and the next one is sent', async (_, fail) => {
  await keep(checklist({ resolutions: [answer('a', 1, { images: ['picture'] })] }));
  await keep(checklist({ _id: 'the next', resolutions: [answer('b')] }));
  fail();
  await run();
  expect(await dbDaily.findUnsent()).toEqual(['opening']);
  const { resolutions } = await dbDaily.get('opening');
  expect(resolutions?.[0]?.images).toEqual(['picture']);
  expect(await dbDaily.readFile('picture')).toBeDefined();
  await run();
  expect(await dbDaily.findUnsent()).toEqual([]);
});

test('photos that have arrived are not sent again while the rest of the checklist is tried again', async () => {
  const resolutions = [answer('a', 1, { images: ['first', 'second'] })];
  await keep(checklist({ resolutions }));
  photo.mockResolvedValueOnce({ name: 'checklist/1.png' }).mockRejectedValueOnce(lost);
  await run();
  await run();
  expect(photo.mock.calls.map(([, { photo }]) => photo.file)).toEqual([
    'first file',
    'second file',
    'second file',
  ]);
  // Once all has arrived, the names of the sent photos are forgotten: a new save sends both again.
  await keep(checklist({ resolutions }));
  await run();
  expect(photo).toHaveBeenCalledTimes(5);
});

test('an answer that is saved while the checklist is on its way is kept, and sent the next time', async () => {
  await keep(checklist({ resolutions: [answer('a', 1)] }));
  put.mockImplementationOnce(async () => keep(checklist({ resolutions: [answer('a', 2)] })));
  await run();
  expect(await dbDaily.get('opening')).toMatchObject({
    sync: false,
    resolutions: [answer('a', 2)],
  });
  await run();
  expect(atService.resolutions).toEqual([answer('a', 2)]);
});

test('on a phone that is full by now, answers are sent once and then leave the device', async () => {
  await keep(checklist({ resolutions: [answer('a', 1, { images: ['picture'] })] }));
  const full = new DOMException('Full', 'QuotaExceededError');
  vi.spyOn(dbDaily, 'change').mockRejectedValueOnce(full);
  await run();
  await run();
  expect(put).toHaveBeenCalledOnce();
  expect(await dbDaily.findUnsent()).toEqual([]);
  expect(await dbDaily.readFile('picture')).toBeUndefined();

  // An answer that was saved while the first one was on its way stays on the device.
  await keep(checklist({ resolutions: [answer('a', 1)] }));
  vi.spyOn(dbDaily, 'change').mockImplementationOnce(async () => {
    await keep(checklist({ resolutions: [answer('a', 2)] }));
    throw full;
  });
  await run();
  expect(await dbDaily.get('opening')).toMatchObject({ resolutions: [answer('a', 2)] });
});

test('photos are deleted once nothing names them any more', async () => {
  // An answer still has the second photo. The third was never sent, so the service has nothing to delete.
  const names = ['checklist/old.png', 'checklist/shown.png', 'never stored'];
  state.set({ photosToDelete: names });
  atService = checklist({ resolutions: [answer('a', 9, { images: ['checklist/shown.png'] })] });
  await keep(checklist({ resolutions: [answer('a', 1)] }));
  read.mockRejectedValueOnce(lost);
  await run();
  expect(remove).not.toHaveBeenCalled();

  // The service doesn't know this checklist, and will never take it.
  await keep(checklist({ _id: 'unknown', resolutions: [answer('a')] }));
  read.mockImplementation(async ({ filters }) => {
    if (filters._id !== 'unknown') return { ...atService, _id: filters._id };
    throw new HttpError('Not found', { status: 404, headers: {}, data: {} });
  });

  remove.mockRejectedValueOnce(lost);
  await run();
  expect(state.get().photosToDelete).toEqual(['checklist/old.png']);
  await run();
  expect(remove.mock.calls).toEqual([['checklist/old.png'], ['checklist/old.png']]);
  expect(state.get().photosToDelete).toEqual([]);
});

test('a removed photo stays as long as the service may still show it, since it refuses the new answer', async () => {
  const yesterday = checklist({ _id: 'yesterday', createdAt: '2026-03-01T08:00:00.000Z' });
  atService = { ...yesterday, resolutions: [answer('a', 1, { images: ['checklist/old.png'] })] };
  state.set({ photosToDelete: ['checklist/old.png'] });
  await keep({ ...yesterday, resolutions: [answer('a', 2)] });
  put.mockResolvedValueOnce(false);
  await run();
  expect(remove).not.toHaveBeenCalled();
  await run();
  expect(remove).toHaveBeenCalledExactlyOnceWith('checklist/old.png');
});

test('a checklist that the service no longer has is tried more and more seldom, without a notice', async () => {
  const tries: string[] = [];
  read.mockImplementation(async () => {
    tries.push(clock.now().toISOString().slice(11, 19));
    if (tries.length === 3) throw lost;
    throw new HttpError('Not found', { status: 404, headers: {}, data: {} });
  });
  await keep(checklist({ resolutions: [answer('a')] }));
  for (let seconds = 0; seconds <= 3600; seconds += 10) {
    clock.set(new Date(Date.UTC(2026, 2, 2, 12, 0, seconds)));
    await run();
  }
  // Only the first try comes with a notice. At the third the connection fails, which is no refusal.
  expect(showSnack).toHaveBeenCalledOnce();
  expect(tries.slice(0, 5).join()).toBe('12:00:00,12:00:10,12:00:20,12:00:30,12:01:00');
  expect(tries.length).toBeLessThan(15);
  expect(await dbDaily.findUnsent()).toEqual(['opening']);

  // A new answer is a reason to try again at once.
  const given = { id: 'b', answers: ['Sim' as const] };
  await saveAnswer(checklist(), given, 'Diego');
  read.mockResolvedValue(atService);
  await run();
  expect(await dbDaily.findUnsent()).toEqual([]);
  expect(showSnack).toHaveBeenCalledTimes(2);
});

test.each([
  // A checklist of today is sent at each run, since somebody waits for it. For one of yesterday, the pauses double.
  { whose: 'yesterday', day: '2026-03-01', pace: 'more and more seldom', tries: 7, notices: 1 },
  { whose: 'today', day: '2026-03-02', pace: 'each time, with a notice', tries: 61, notices: 61 },
])('a checklist of $whose that the service refuses is tried again $pace', async (expected) => {
  const { day, tries, notices } = expected;
  put.mockResolvedValue(false);
  const createdAt = `${day}T08:00:00.000Z`;
  await keep(checklist({ _id: day, createdAt, resolutions: [answer('a')] }));
  for (let seconds = 0; seconds <= 600; seconds += 10) {
    clock.set(new Date(Date.UTC(2026, 2, 2, 12, 0, seconds)));
    await run();
  }
  expect(put).toHaveBeenCalledTimes(tries);
  expect(showSnack).toHaveBeenCalledTimes(notices);
  expect(await dbDaily.findUnsent()).toEqual([day]);
});

test('no notice appears when nothing waits to be sent, or when the phone is offline', async () => {
  await run();
  await keep(checklist());
  await uploadAnswers(state, false);
  await uploadAnswers(state, undefined);
  expect(showSnack).not.toHaveBeenCalled();
  expect(read).not.toHaveBeenCalled();
});
