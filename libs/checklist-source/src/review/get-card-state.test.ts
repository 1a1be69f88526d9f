import { expect, test } from 'vitest';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import type { DailyState } from '../daily';
import { getActiveHour } from '../hours/get-active-hour';
import { getCardState } from './get-card-state';

const NEXT_DAY = '2026-03-03';

interface CardCase {
  /** The day on which the card is seen. Without it, this is the checklist's own day. */
  day?: string;
  hour: string;
  state: DailyState;
  isAnswered?: boolean;
  /** A regional manager looks at the card, not the store's own manager. */
  isRegional?: boolean;
  tag: string;
}

// The store opens at 07:00, so its opening checklist can be answered from 05:00 to 09:00. Only the store's own manager
// can still revise it after that day.
test.each<CardCase>([
  { hour: '04:00', state: 'STARTING', tag: 'awaiting' },
  { hour: '06:00', state: 'STARTING', tag: 'started' },
  { hour: '06:00', state: 'STARTING', isAnswered: true, tag: 'progress' },
  { hour: '12:00', state: 'STARTING', isAnswered: true, tag: 'not-finish' },
  { hour: '12:00', state: 'STARTING', tag: 'not-started' },
  { hour: '12:00', state: 'REVISION', isAnswered: true, isRegional: true, tag: 'revision' },
  {
    day: NEXT_DAY,
    hour: '12:00',
    state: 'REVISION',
    isAnswered: true,
    isRegional: true,
    tag: 'not-finish',
  },
  { day: NEXT_DAY, hour: '12:00', state: 'REVISION', isAnswered: true, tag: 'revision' },
  { day: NEXT_DAY, hour: '12:00', state: 'FINISHED', isAnswered: true, tag: 'finish' },
])('the card of an opening at $hour, in the state $state, has the tag $tag', (seen) => {
  const { day, hour, state, isAnswered, isRegional, tag } = seen;
  atStoreTime(hour, day);
  const isManager = !isRegional;
  const daily = checklist({ state, resolutions: isAnswered ? [answer('a')] : [] });
  const window = getActiveHour({ ...daily, activeHour: '07:00', isManager });
  expect(getCardState(daily, window, isManager)).toBe(tag);
});
