import { clock } from '@mobile/platform';
import { type Daily, getFinishedState, type Resolution } from '../daily';
import { withAnswersAndCounts } from './merge-daily';

export type NewAnswer = Pick<Resolution, 'id' | 'answers' | 'images' | 'observation'>;

/**
 * Always later than the answer it replaces: the newest answer counts, and a colleague's phone may have dated its answer
 * ahead of this phone's clock.
 */
const timeAfter = (replaced = '', now: string): string =>
  now > replaced ? now : new Date((Date.parse(replaced) || Date.parse(now)) + 1).toISOString();

/** The checklist with this answer as its newest one. */
export function withAnswer(daily: Daily, answer: NewAnswer, userName: string): Daily {
  const resolutions = daily.resolutions ?? [];
  const before = resolutions.find(({ id }) => id === answer.id);
  const now = clock.now().toISOString();
  const updatedAt = timeAfter(before?.updatedAt, now);
  const saved: Resolution = {
    ...(before ? { ...before, editor: userName } : { author: userName, createdAt: now }),
    ...answer,
    state: getFinishedState(daily), // as its checklist is going to have it
    store: daily.store,
    updatedAt,
  };
  return withAnswersAndCounts(daily, [...resolutions.filter(({ id }) => id !== answer.id), saved]);
}
