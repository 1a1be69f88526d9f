import 'fake-indexeddb/auto';
import { expect, test } from 'vitest';
import { answer, atStoreTime, checklist } from '../../../testing/checklists';
import { dbDaily } from '../../clients/databases';
import { answerDraft } from '../../sync/answer-draft';
import { openAnswer } from './open-answer';

const withPhoto = (image: string) =>
  checklist({ resolutions: [answer('a', 1, { images: [image] })] });

test('a photo that was sent since the checklist was loaded is still in its answer', async () => {
  atStoreTime('08:00');
  const open = () => openAnswer(withPhoto('opening/1'), 'a', answerDraft('opening', 'a'));
  await dbDaily.change('opening', () => withPhoto('opening/1'), { 'opening/1': 'picture' });
  expect(await open()).toMatchObject({
    form: { answer: 'Sim', images: ['opening/1'] },
    pictures: { 'opening/1': 'picture' },
  });
  await dbDaily.change('opening', () => withPhoto('checklist/1.png'));
  expect(await open()).toMatchObject({ form: { images: ['checklist/1.png'] }, pictures: {} });
});
