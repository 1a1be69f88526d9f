import type { ReadFrom } from '@mobile/feature-kit';
import type { DailyStatistics } from '../daily';
import type { ReviewState } from '../review/review-states';
import { type ActiveHour, getActiveHour } from './get-active-hour';
import { loadStoreData, type StoreHours } from './get-store-hours';

/** Adds how the checklist stands for reviewers. For a checklist of today, that depends on the store's hours. */
export async function getDailyState<Entry extends DailyStatistics>(
  readFrom: ReadFrom,
  item: Entry,
  store?: StoreHours | string,
): Promise<Entry & { stateParsed: ReviewState }> {
  const { type, createdAt, state } = item;
  const { sameDay: isToday } = getActiveHour({ type, createdAt });
  const { hojeInicio, hojeFim } = isToday ? await loadStoreData(readFrom, store ?? item.store) : {};
  const isOpening = type === 'OPEN'; // all others go by the closing; reviews show no "CUSTOM" ones
  const activeHour = isOpening ? hojeInicio : hojeFim;
  // Without the store's hours, a checklist of today counts as open.
  const workingHours =
    hojeInicio && hojeFim
      ? getActiveHour({ activeHour, createdAt, state, type: isOpening ? 'OPEN' : 'CLOSE' })
      : undefined;
  return { ...item, stateParsed: parseState(item, isToday, workingHours) };
}

function parseState(
  { state, hasStatistics: hasAnswers }: DailyStatistics,
  isToday: boolean,
  workingHours?: ActiveHour,
): ReviewState {
  if (workingHours && !workingHours.active) return 'awaiting';
  if (state === 'FINISHED') return 'finish';
  if (!isToday && hasAnswers) return 'not-finish';
  // After its hours, an unfinished checklist of today counts as not started, even with answers.
  if (!isToday || workingHours?.canDo === false) return 'not-started';
  // Its time has begun, but nobody has answered yet: "Por iniciar".
  if (!hasAnswers) return 'started';
  return state === 'REVISION' ? 'revision' : 'progress';
}
