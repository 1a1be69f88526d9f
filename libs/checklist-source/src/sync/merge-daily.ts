import type { Daily, Resolution } from '../daily';

const savedAt = ({ updatedAt }: Resolution) => updatedAt || '';

/** The checklist with these answers, and with the counts that follow from them. */
export function withAnswersAndCounts(daily: Daily, resolutions: Resolution[]): Daily {
  const completed = resolutions.length;
  return { ...daily, resolutions, completed, pending: daily.total - completed };
}

/**
 * Merges the device's and the service's copy, since several people answer a checklist at the same time. The newest
 * answer to each activity counts. If both are equally old, the service's does, since its photos are stored there. All
 * else is taken from the service.
 */
export function mergeDaily(mine: Daily, theirs: Daily): Daily {
  // `__v` is for the service alone, the next three for the device.
  const { __v, ...known } = theirs;
  const { sync, last_updated, _rev } = mine;
  const newest = new Map<string, Resolution>();
  for (const resolution of [...(theirs.resolutions ?? []), ...(mine.resolutions ?? [])]) {
    const other = newest.get(resolution.id);
    if (!other || savedAt(resolution) > savedAt(other)) newest.set(resolution.id, resolution);
  }
  const resolutions = [...newest.values()].sort((a, b) =>
    savedAt(a) < savedAt(b) ? -1 : Number(savedAt(a) > savedAt(b)),
  );
  return withAnswersAndCounts({ ...known, sync, last_updated, _rev }, resolutions);
}

/**
 * The merged answers that the service lacks, or has in an older form: all but its own records, which `mergeDaily` takes
 * over.
 */
export const answersMissingFrom = (theirs: Daily, merged: Daily): Resolution[] =>
  (merged.resolutions ?? []).filter((answer) => !theirs.resolutions?.includes(answer));
