import { clock } from '@mobile/platform';
import { dbDaily } from '../clients/databases';
import type { Daily, Resolution } from '../daily';
import { type Executer, typeFilter } from './executer';
import { fetchDaily } from './fetch-daily';
import { mergeDaily } from './merge-daily';

const isUnsent = (daily?: Daily) => daily?.sync === false;

/** Answers that were sent a second time. One that vanishes again is gone on purpose. */
const sentAgain = new Set<string>();

/**
 * What the device keeps once the service has told its copy. Phones write whole checklists: one that has read the
 * service's copy a moment too early wipes an answer that came in since. The device that still has it sends it again.
 */
function keepCopy(stored: Daily | undefined, { __v, ...theirs }: Daily): Daily {
  const told = { ...stored, ...theirs, sync: true };
  if (stored?.createdAt !== theirs.createdAt) return told;
  const merged = mergeDaily(stored, theirs);
  const keyOf = ({ id, updatedAt }: Resolution) => `${theirs._id} ${id} ${updatedAt}`;
  const lost = (merged.resolutions ?? [])
    .filter((answer) => !theirs.resolutions?.includes(answer))
    .map(keyOf)
    .filter((key) => !sentAgain.has(key));
  if (lost.length === 0) return told;
  for (const key of lost) sentAgain.add(key);
  return { ...merged, sync: false };
}

/** A checklist of today to answer. Answers that wait on the device win over what the service has. */
export async function loadChecklist(id: string, executer: Executer): Promise<Daily | null> {
  if (!id) return null;
  const read = async () => (await dbDaily.find({ selector: { _id: id } })).docs[0];
  if (executer.isConnected && !isUnsent(await read())) {
    try {
      const theirs = await fetchDaily(id, typeFilter(executer));
      await dbDaily.change(id, (stored) =>
        // Saved while the answer was on its way.
        isUnsent(stored) ? undefined : keepCopy(stored, theirs),
      );
    } catch (error) {
      console.error('loadOneChecklistError', (error as Error).message);
    }
  }
  const kept = await read();
  return kept && kept.createdAt >= clock.todayDateString() ? kept : null;
}
