import { expect, test, vi } from 'vitest';
import { createTimelineStep } from './timeline';

const user = { displayName: 'Caio Lima' };

// The real one needs a browser.
vi.mock('./markup', () => ({ toPlainText: (html = '') => html }));

// The columns: the event's title, its details, and the paragraphs that are shown, each as a list of lines.
test.each([
  ['Mudança de estado', { changes: { from: 'Aberto', to: 'Em Curso' } }, [['Aberto ➔ Em Curso']]],
  ['Comentário', { additionalInfo: 'Vou hoje' }, [['Caio Lima', 'Vou hoje']]],
  ['Especialista Atribuído', { specialist: user }, [['Em atendimento com Caio Lima']]],
  ['Tempo Solução', { resolutionTime: 24 }, [['Solucionado em 24hrs']]],
  [
    'Arquivo removido',
    { changes: { from: 'nota.pdf' } },
    [['Caio Lima removeu o arquivo nota.pdf do ticket']],
  ],
  ['Transferência', undefined, []],
])('an event "%s" says what happened', (type, context, comment) => {
  const step = createTimelineStep({ type, date: '2024-03-05T17:07:00Z', user, context });
  expect(step).toMatchObject({ title: type, subtitle: '05/03/2024 ∙ 14:07hrs', comment });
});

test('an event whose date can not be read stands without a date', () => {
  expect(createTimelineStep({ type: 'x', date: 'ontem' }).subtitle).toBe('');
});
