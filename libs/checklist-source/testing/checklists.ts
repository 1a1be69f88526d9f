import { clock } from '@mobile/platform';
import type { Answer, Daily, Resolution } from '../src/daily';

/** An answer, saved at this minute past nine by the stores' clock. */
export const answer = (id: string, minute = 0, more: Partial<Resolution> = {}): Resolution => ({
  id,
  answers: ['Sim'],
  images: [],
  author: 'Diego',
  createdAt: '2026-03-02T12:00:00.000Z',
  updatedAt: `2026-03-02T12:${String(minute).padStart(2, '0')}:00.000Z`,
  ...more,
});

export const answerWith = (id: string, text: Answer, more: Partial<Resolution> = {}) =>
  answer(id, 0, { answers: [text], ...more });

/** A checklist of 2 March 2026 with four activities. */
export function checklist(more: Partial<Daily> = {}): Daily {
  const { resolutions = [], total = 4 } = more;
  return {
    _id: 'opening',
    type: 'OPEN',
    store: 'B031',
    state: 'STARTING',
    createdAt: '2026-03-02T08:00:00.000Z',
    canNotFinish: [], // it is offered to everybody
    categories: [
      { category: 'Caixas', items: ['a', 'b'].map((id) => ({ id, title: `Atividade ${id}` })) },
      { category: 'Padaria', items: ['c', 'd'].map((id) => ({ id, title: `Atividade ${id}` })) },
    ],
    resolutions,
    total,
    completed: resolutions.length,
    pending: total - resolutions.length,
    ...more,
  };
}

/** Sets the time in the stores, on the checklists' day unless told otherwise. */
export const atStoreTime = (hour: string, day = '2026-03-02') =>
  clock.set(new Date(`${day}T${hour}:00.000-03:00`));
