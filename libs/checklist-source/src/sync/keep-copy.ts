import type { Daily, Resolution } from '../daily';
import { mergeDaily, missingFrom } from './merge-daily';

/** Answers that were sent a second time. One that vanishes again is gone on purpose. */
const sentAgain = new Set<string>();

/**
 * What the device keeps once the service has told its copy. Phones write whole checklists: one that has read the
 * service's copy a moment too early wipes an answer that came in since. The device that still has it sends it again.
 */
export function keepCopy(stored: Daily | undefined, { __v, ...theirs }: Daily): Daily {
  const told = { ...stored, ...theirs, sync: true };
  if (stored?.createdAt !== theirs.createdAt) return told;
  const merged = mergeDaily(stored, theirs);
  const keyOf = ({ id, updatedAt }: Resolution) => `${theirs._id} ${id} ${updatedAt}`;
  const lost = missingFrom(theirs, merged)
    .map(keyOf)
    .filter((key) => !sentAgain.has(key));
  if (lost.length === 0) return told;
  for (const key of lost) sentAgain.add(key);
  return { ...merged, sync: false };
}
