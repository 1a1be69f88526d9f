import 'fake-indexeddb/auto';
import { StorageClient } from '@mobile/older-clients';
import { expect, test, vi } from 'vitest';
import { answer, atStoreTime, checklist } from '../../../testing/checklists';
import { dbDaily } from '../../clients/databases';
import { answerDraft } from '../../sync/answer-draft';
import { openAnswer } from './open-answer';

const withPhoto = (image: string) =>
  checklist({ resolutions: [answer('a', 1, { images: [image] })] });

test('a photo that was sent since the checklist was loaded is still in its answer', async () => {
  atStoreTime('08:00');
  vi.spyOn(StorageClient, 'getFileURL').mockImplementation(async (name) => `at/${name}`);
  const open = async () => {
    const draft = answerDraft('opening', 'a');
    return (await openAnswer(withPhoto('opening/1'), 'a', draft)).form;
  };
  await dbDaily.change('opening', () => withPhoto('opening/1'), { 'opening/1': 'picture' });
  const waiting = { name: 'opening/1', url: 'data:image/png;base64,picture' };
  expect(await open()).toMatchObject({ answer: 'Sim', photos: [waiting] });
  await dbDaily.change('opening', () => withPhoto('checklist/1.png'));
  expect((await open()).photos).toEqual([{ name: 'checklist/1.png', url: 'at/checklist/1.png' }]);
});
