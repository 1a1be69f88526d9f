import 'fake-indexeddb/auto';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { atStoreTime } from '../../testing/checklists';
import { dbDrafts } from '../clients/databases';
import { answerDraft } from './answer-draft';

const pictures = { 'opening/1': 'first', 'opening/2': 'second' };
const given = { answer: 'Não' as const, observation: 'Sem', images: Object.keys(pictures) };
/** What the app finds for the activity "a" of the checklist "opening" when it starts again. */
const find = (savedAt?: string) => answerDraft('opening', 'a').find(savedAt);

beforeEach(async () => {
  atStoreTime('08:00');
  await dbDrafts.removeAll();
});

test('an answer that was being given is there with its photos after a restart', async () => {
  const draft = answerDraft('opening', 'a');
  await draft.keep(given, pictures);
  await draft.keep({ ...given, observation: 'Sem troco' }, pictures);
  expect(await find()).toMatchObject({ draft: { ...given, observation: 'Sem troco' }, pictures });
  expect(await answerDraft('opening', 'b').find()).toBeUndefined();

  // The same picture can be taken out and put in again.
  await draft.keep({ ...given, images: ['opening/1'] }, pictures);
  expect((await find())?.pictures).toEqual({ 'opening/1': 'first' });
  await draft.keep(given, pictures);
  expect((await find())?.pictures).toEqual(pictures);
  draft.drop();
  await expect.poll(() => find()).toBeUndefined();
});

test('a draft is not offered once the activity was answered anew, nor on another day', async () => {
  const ahead = '2026-03-02T12:00:00Z';
  await answerDraft('opening', 'a').keep({ ...given, replaces: ahead }, pictures);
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
  await answerDraft('opening', 'a').keep(given, pictures);
  signIn('JESSICA');
  expect(await find()).toBeUndefined();
  await answerDraft('opening', 'a').keep({ answer: 'Sim', images: [] }, {});
  signIn('DIEGO');
  expect((await find())?.draft.answer).toBe('Não');
});

test('on a device without room, the user can go on answering', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(dbDrafts, 'change').mockRejectedValueOnce(new Error('Quota'));
  const draft = answerDraft('opening', 'a');
  await draft.keep(given, pictures);
  expect(log).toHaveBeenCalledOnce();
  await draft.keep(given, pictures);
  expect((await find())?.pictures).toEqual(pictures);
});
