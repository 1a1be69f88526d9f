import { expect, test } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import type { DailyState } from '../daily';
import { getActiveHour } from '../hours/get-active-hour';
import { judgeCard } from './judge-card';

const TODAY = '2026-03-02';
const LATER = '2026-03-03';

test.each<[string, string, DailyState, answered: boolean, manager: boolean, string]>([
  [TODAY, '04:00', 'STARTING', false, true, 'awaiting'],
  [TODAY, '06:00', 'STARTING', false, true, 'started'],
  [TODAY, '06:00', 'STARTING', true, true, 'progress'],
  [TODAY, '12:00', 'STARTING', true, true, 'not-finish'],
  [TODAY, '12:00', 'STARTING', false, true, 'not-started'],
  [TODAY, '12:00', 'REVISION', true, false, 'revision'],
  [LATER, '12:00', 'REVISION', true, false, 'not-finish'],
  [LATER, '12:00', 'REVISION', true, true, 'revision'],
  [LATER, '12:00', 'FINISHED', true, true, 'finish'],
])(
  '%s at %s, %s, answered: %s, by its manager: %s, is %s',
  (day, hour, state, isAnswered, isManager, judged) => {
    atStoreTime(hour, day);
    const daily = checklist({ state, resolutions: isAnswered ? [answer('a')] : [] });
    const window = getActiveHour({ ...daily, activeHour: '07:00', isManager });
    expect(judgeCard(daily, window, isManager)).toBe(judged);
  },
);
