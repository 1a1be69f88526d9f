import type { Daily, Resolution } from '../daily';
import { mergeDaily, missingFrom } from './merge-daily';

/** Answers that were sent a second time. One that vanishes again is gone on purpose. */
const sentAgain = new Set<string>();

const keysOf = (answers: Resolution[], { _id }: Daily) =>
  answers.map(({ id, updatedAt }) => `${_id} ${id} ${updatedAt}`);

/**
 * What the device keeps once the service has told its copy. Phones write whole checklists: one that has read the
 * service's copy a moment too early wipes an answer that came in since. The device that still has it sends it again.
 */
export function keepCopy(stored: Daily | undefined, { __v, ...theirs }: Daily): Daily {
  const told = { ...stored, ...theirs, sync: true };
  if (!stored || stored.createdAt !== theirs.createdAt) return told;
  const merged = mergeDaily(stored, theirs);
  const missing = keysOf(missingFrom(theirs, merged), theirs);
  return missing.every((key) => sentAgain.has(key)) ? told : { ...merged, sync: false };
}

/** Once the device has that copy: on one without room the answers would be given up before they were sent again. */
export function noteSentAgain(kept: Daily, theirs: Daily): void {
  for (const key of keysOf(missingFrom(theirs, kept), theirs)) sentAgain.add(key);
}
