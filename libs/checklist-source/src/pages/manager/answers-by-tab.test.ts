import { expect, test } from 'vitest';
import { answerWith, checklist } from '../../../testing/checklists';
import { answersByTab } from './answers-by-tab';

test('answers are sorted into "Não", "Sim" and "N/A", the oldest first, each with its activity', () => {
  const resolutions = [
    answerWith('d', 'Sim', { createdAt: '2026-03-02T12:09:00.000Z' }),
    answerWith('a', 'Não'),
    // The checklist has no activity of this name any more. Its answer is still shown.
    answerWith('gone', 'Sim'),
    answerWith('b', 'N/A'),
    // No tab has this answer.
    answerWith('c', 'Talvez' as never),
  ];
  const shown = answersByTab(checklist({ resolutions })).map((tab) =>
    tab.map(({ id, title, category }) => [id, title, category]),
  );
  expect(shown).toEqual([
    [['a', 'Atividade a', 'Caixas']],
    [
      ['gone', undefined, undefined],
      ['d', 'Atividade d', 'Padaria'],
    ],
    [['b', 'Atividade b', 'Caixas']],
  ]);
});
