import 'fake-indexeddb/auto';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { atStoreTime } from '../../testing/checklists';
import { dbDrafts } from '../clients/databases';
import { createAnswerDraft } from './answer-draft';

const photoFiles = { 'opening/1': 'first', 'opening/2': 'second' };
const given = { answer: 'Não' as const, observation: 'Sem', images: Object.keys(photoFiles) };
/** What the app finds for the activity "a" of the checklist "opening" when it starts again. */
const find = (savedAt?: string) => createAnswerDraft('opening', 'a').find(savedAt);

beforeEach(async () => {
  atStoreTime('08:00');
  await dbDrafts.removeAll();
});

test('an answer that was being given is there with its photos after a restart', async () => {
  const draft = createAnswerDraft('opening', 'a');
  await draft.store(given, photoFiles);
  await draft.store({ ...given, observation: 'Sem troco' }, photoFiles);
  expect(await find()).toMatchObject({ draft: { ...given, observation: 'Sem troco' }, photoFiles });
  expect(await createAnswerDraft('opening', 'b').find()).toBeUndefined();

  // The same picture can be taken out and put in again.
  await draft.store({ ...given, images: ['opening/1'] }, photoFiles);
  expect((await find())?.photoFiles).toEqual({ 'opening/1': 'first' });
  await draft.store(given, photoFiles);
  expect((await find())?.photoFiles).toEqual(photoFiles);
  draft.remove();
  await expect.poll(() => find()).toBeUndefined();
});

test('a draft is not offered once the activity was answered anew, nor on another day', async () => {
  const ahead = '2026-03-02T12:00:00Z';
  await createAnswerDraft('opening', 'a').store({ ...given, replaces: ahead }, photoFiles);
  // The answer that it changes may be dated ahead of this phone's clock.
  expect(await find(ahead)).toBeDefined();
  // An older answer may only now have reached this phone.
  expect(await find('2026-03-02T10:59:00Z')).toBeDefined();
  expect(await find('2026-03-02T11:01:00Z')).toBeUndefined();
  atStoreTime('08:00', '2026-03-03');
  await find();
  await expect.poll(() => dbDrafts.getAll()).toEqual([]);
});

test('another user of the phone neither finds a draft nor replaces it', async () => {
  const signIn = (login: string) =>
    SettingsClient.setState({ USER_DETAIL: { sAMAccountName: login } } as never);
  signIn('DIEGO');
  await createAnswerDraft('opening', 'a').store(given, photoFiles);
  signIn('JESSICA');
  expect(await find()).toBeUndefined();
  await createAnswerDraft('opening', 'a').store({ answer: 'Sim', images: [] }, {});
  signIn('DIEGO');
  expect((await find())?.draft.answer).toBe('Não');
});

test('on a device without room, the user can go on answering', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(dbDrafts, 'change').mockRejectedValueOnce(new Error('Quota'));
  const draft = createAnswerDraft('opening', 'a');
  await draft.store(given, photoFiles);
  expect(log).toHaveBeenCalledOnce();
  await draft.store(given, photoFiles);
  expect((await find())?.photoFiles).toEqual(photoFiles);
});
