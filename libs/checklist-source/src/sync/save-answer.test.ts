import 'fake-indexeddb/auto';
import { beforeEach, expect, test, vi } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import { dbDaily, dbSumary } from '../clients/databases';

import type { PhotoFiles } from './answer-draft';
import { mergeDaily } from './merge-daily';
import { createPhotoName, saveAnswer } from './save-answer';

const NOW = '2026-03-02T12:30:00.000Z';
const given = { id: 'a', answers: ['Não' as const], images: [], observation: 'Sem troco' };

beforeEach(async () => {
  atStoreTime('09:30');
  await Promise.all([dbDaily.removeAll(), dbSumary.removeAll()]);
});

test('an answer joins those that the device has by now, and waits to be sent', async () => {
  const loaded = checklist({ sync: true });
  await dbDaily.addOrUpdate({ ...loaded, resolutions: [answer('b')] });
  await dbSumary.addOrUpdate(checklist({ completed: 1, pending: 3 }));
  await saveAnswer(loaded, given, 'Diego');
  const saved = await dbDaily.get('opening');
  const times = { createdAt: NOW, updatedAt: NOW };
  const whole = { ...given, state: 'REVISION', store: 'B031', author: 'Diego', ...times };
  expect(saved).toMatchObject({ sync: false, completed: 2, pending: 2 });
  expect(saved.resolutions).toEqual([answer('b'), whole]);
  expect(await dbSumary.get('opening')).toMatchObject({ completed: 2, pending: 2 });
});

test('a changed answer keeps who gave it first, and comes last', async () => {
  const resolutions = [answer('a', 1, { observation: 'Antes' }), answer('b', 2)];
  const loaded = checklist({ type: 'CUSTOM', resolutions });
  await saveAnswer(loaded, { ...given, observation: undefined }, 'Jéssica');
  const { resolutions: saved = [], completed } = await dbDaily.get('opening');
  expect(completed).toBe(2);
  expect(saved.map(({ id }) => id)).toEqual(['b', 'a']);
  const who = { author: 'Diego', editor: 'Jéssica', updatedAt: NOW, state: 'FINISHED' };
  expect(saved[1]).toMatchObject({ ...who, createdAt: answer('a').createdAt, answers: ['Não'] });
  expect(saved[1]?.observation).toBeUndefined();
  expect(await dbSumary.getAll()).toEqual([]);
});

test('an answer counts as newer than the one that it replaces, whatever the clocks say', async () => {
  // Here it is 9:30. The answer was saved at 9:45, by a phone whose clock is ahead.
  const ahead = answer('a', 45);
  await saveAnswer(checklist({ resolutions: [ahead] }), given, 'Diego');
  const merged = mergeDaily(await dbDaily.get('opening'), checklist({ resolutions: [ahead] }));
  expect(merged.resolutions).toMatchObject([{ answers: ['Não'], editor: 'Diego' }]);
});

test('photos are stored beside the checklist, and removed when the answer no longer has them', async () => {
  const save = (images: string[], photoFiles: PhotoFiles) =>
    saveAnswer(checklist(), { ...given, images }, 'Diego', photoFiles);
  const name = createPhotoName('opening', 'a picture');
  await save([name, 'checklist/B031/1.png'], { [name]: 'a picture' });
  expect(await dbDaily.readFile(name)).toBe('a picture');
  await save(['checklist/B031/1.png'], { [name]: 'a picture' });
  expect(await dbDaily.readFile(name)).toBeUndefined();
});

test('an answer counts as saved only if the device had room for it', async () => {
  vi.spyOn(dbDaily, 'change').mockRejectedValueOnce(new Error('Quota'));
  await expect(saveAnswer(checklist(), given, 'Diego')).rejects.toThrow();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(dbSumary, 'change').mockRejectedValueOnce(new Error('Quota'));
  await saveAnswer(checklist(), given, 'Diego');
  expect(await dbDaily.findUnsent()).toEqual(['opening']);
});
