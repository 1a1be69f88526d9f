import 'fake-indexeddb/auto';
import { expect, test } from 'vitest';
import { answer, atStoreTime, checklist } from '../../../testing/checklists';
import { dbDaily } from '../../clients/databases';
import { createAnswerDraft } from '../../sync/answer-draft';
import { loadAnswerForm } from './load-answer-form';

const withPhoto = (image: string) =>
  checklist({ resolutions: [answer('a', 1, { images: [image] })] });

test('a photo that was sent since the checklist was loaded is still in its answer', async () => {
  atStoreTime('08:00');
  const open = () => loadAnswerForm(withPhoto('opening/1'), 'a', createAnswerDraft('opening', 'a'));
  await dbDaily.change('opening', () => withPhoto('opening/1'), { 'opening/1': 'picture' });
  expect(await open()).toMatchObject({
    form: { answer: 'Sim', images: ['opening/1'] },
    photoFiles: { 'opening/1': 'picture' },
  });
  await dbDaily.change('opening', () => withPhoto('checklist/1.png'));
  expect(await open()).toMatchObject({ form: { images: ['checklist/1.png'] }, photoFiles: {} });
});

test('an activity with an answer that the app doesn’t know can be answered anew', async () => {
  const resolutions = [answer('a', 1, { answers: ['Talvez' as never] })];
  const daily = checklist({ _id: 'closing', resolutions });
  const { form } = await loadAnswerForm(daily, 'a', createAnswerDraft('closing', 'a'));
  expect(form.answer).toBeUndefined();
});
