import { clock } from '@mobile/platform';
import type { Daily, Resolution } from '../daily';
import { withAnswers } from './merge-daily';

export type NewAnswer = Pick<Resolution, 'id' | 'answers' | 'images' | 'observation'>;

/**
 * The newest answer counts. One that a colleague's phone has dated ahead of this one's clock would win over the answer
 * that has just replaced it.
 */
const timeAfter = (replaced = '', now: string): string =>
  now > replaced ? now : new Date((Date.parse(replaced) || Date.parse(now)) + 1).toISOString();

/** The checklist with this one answer put in, as the last one saved. All others stay as they are. */
export function withAnswer(daily: Daily, answer: NewAnswer, user: string): Daily {
  const resolutions = daily.resolutions ?? [];
  const before = resolutions.find(({ id }) => id === answer.id);
  const now = clock.now().toISOString();
  const updatedAt = timeAfter(before?.updatedAt, now);
  const saved: Resolution = {
    ...(before ? { ...before, editor: user } : { author: user, createdAt: now }),
    ...answer,
    state: daily.type === 'CUSTOM' ? 'FINISHED' : 'REVISION',
    store: daily.store,
    updatedAt,
  };
  return withAnswers(daily, [...resolutions.filter(({ id }) => id !== answer.id), saved]);
}
