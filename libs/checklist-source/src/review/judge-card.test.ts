import { expect, test } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import type { DailyState } from '../daily';
import { getActiveHour } from '../hours/get-active-hour';
import { judgeCard } from './judge-card';

const NEXT_DAY = '2026-03-03';

interface Seen {
  /** The day of the checklist, unless it is told otherwise. */
  day?: string;
  hour: string;
  state: DailyState;
  isAnswered?: boolean;
  /** By a regional manager, not by the store's own. */
  isFromAfar?: boolean;
  judged: string;
}

test.each<Seen>([
  { hour: '04:00', state: 'STARTING', judged: 'awaiting' },
  { hour: '06:00', state: 'STARTING', judged: 'started' },
  { hour: '06:00', state: 'STARTING', isAnswered: true, judged: 'progress' },
  { hour: '12:00', state: 'STARTING', isAnswered: true, judged: 'not-finish' },
  { hour: '12:00', state: 'STARTING', judged: 'not-started' },
  { hour: '12:00', state: 'REVISION', isAnswered: true, isFromAfar: true, judged: 'revision' },
  {
    day: NEXT_DAY,
    hour: '12:00',
    state: 'REVISION',
    isAnswered: true,
    isFromAfar: true,
    judged: 'not-finish',
  },
  { day: NEXT_DAY, hour: '12:00', state: 'REVISION', isAnswered: true, judged: 'revision' },
  { day: NEXT_DAY, hour: '12:00', state: 'FINISHED', isAnswered: true, judged: 'finish' },
])('%o', ({ day, hour, state, isAnswered, isFromAfar, judged }) => {
  atStoreTime(hour, day);
  const isManager = !isFromAfar;
  const daily = checklist({ state, resolutions: isAnswered ? [answer('a')] : [] });
  const window = getActiveHour({ ...daily, activeHour: '07:00', isManager });
  expect(judgeCard(daily, window, isManager)).toBe(judged);
});
