import type { Daily, Resolution } from '../daily';
import { answersMissingFrom, mergeDaily } from './merge-daily';

/** Answers that were sent a second time. If the service loses one again, somebody has removed it on purpose. */
const resentAnswers = new Set<string>();

const keysOf = (answers: Resolution[], { _id }: Daily) =>
  answers.map(({ id, updatedAt }) => `${_id} ${id} ${updatedAt}`);

/**
 * What the device keeps of a checklist that the service has just sent: usually the service's copy, without its `__v`.
 *
 * But phones write whole checklists, and may wipe what another has just sent. So answers of this device that the
 * service lacks are kept, and marked to be sent again.
 */
export function restoreLostAnswers(stored: Daily | undefined, { __v, ...theirs }: Daily): Daily {
  const serviceCopy = { ...stored, ...theirs, sync: true };
  // Another time of creation means another checklist, to which the device's answers don't belong.
  if (!stored || stored.createdAt !== theirs.createdAt) return serviceCopy;
  const merged = mergeDaily(stored, theirs);
  const missing = keysOf(answersMissingFrom(theirs, merged), theirs);
  return missing.every((key) => resentAnswers.has(key)) ? serviceCopy : { ...merged, sync: false };
}

/**
 * Notes which answers of `kept`, the copy from `restoreLostAnswers`, are going to be sent again. Call this only once
 * the device has stored that copy: if it was full, the answers would be given up at the next load, unsent.
 */
export function noteResentAnswers(kept: Daily, theirs: Daily): void {
  for (const key of keysOf(answersMissingFrom(theirs, kept), theirs)) resentAnswers.add(key);
}
