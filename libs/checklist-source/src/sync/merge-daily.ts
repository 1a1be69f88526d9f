import type { Daily, Resolution } from '../daily';

const savedAt = ({ updatedAt }: Resolution) => updatedAt || '';

/** The counts that follow from the answers. */
export function withAnswers(daily: Daily, resolutions: Resolution[]): Daily {
  const completed = resolutions.length;
  return { ...daily, resolutions, completed, pending: daily.total - completed };
}

/**
 * Several people answer one checklist, each on a copy of their own. The newest answer to each activity counts, at a
 * tie that of the service, whose photos have names. All else is as the service has it.
 */
export function mergeDaily(mine: Daily, theirs: Daily): Daily {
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
  return withAnswers({ ...known, sync, last_updated, _rev }, resolutions);
}

/** The merged answers that the service doesn't have, or has in an older form. */
export const missingFrom = (theirs: Daily, merged: Daily): Resolution[] =>
  (merged.resolutions ?? []).filter((answer) => !theirs.resolutions?.includes(answer));
