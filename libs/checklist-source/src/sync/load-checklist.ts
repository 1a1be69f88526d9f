import { clock } from '@mobile/platform';
import { dbDaily } from '../clients/databases';
import type { Daily } from '../daily';
import { noteResentAnswers, restoreLostAnswers } from './copy-to-store';
import { type Executer, typeFilter } from './executer';
import { fetchDaily } from './fetch-daily';

const isUnsent = (daily?: Daily) => daily?.sync === false;

/** The device's copy; undefined also when the device can't be read. */
async function readStored(_id: string): Promise<Daily | undefined> {
  const { docs } = await dbDaily.find({ selector: { _id } }).catch((error: Error) => {
    console.error(error.message);
    return { docs: [] };
  });
  return docs[0];
}

/** A checklist without a date counts as today's, or nobody could ever answer it. */
export const isOfToday = ({ createdAt }: Daily) =>
  !createdAt || createdAt >= clock.todayDateString();

/** Whether the device has the checklist, but of an earlier day, so that nobody can answer it any more. */
export async function isOver(id: string): Promise<boolean> {
  const stored = await readStored(id);
  return stored !== undefined && !isOfToday(stored);
}

/** The device's copy, if the checklist is today's. */
export async function getStoredChecklist(id: string): Promise<Daily | null> {
  const stored = await readStored(id);
  return stored && isOfToday(stored) ? stored : null;
}

const logFailure = (error: unknown) =>
  console.error('loadOneChecklistError', (error as Error).message);

/**
 * Loads a checklist of today. Gives the device's copy while that has unsent answers, or when the service can't be
 * asked.
 */
export async function loadChecklist(id: string, executer: Executer): Promise<Daily | null> {
  if (!id) return null;
  if (!executer.isConnected || isUnsent(await readStored(id))) return getStoredChecklist(id);
  const theirs = await fetchDaily(id, typeFilter(executer)).catch(logFailure);
  if (!theirs) return getStoredChecklist(id);
  const { __v, ...loaded } = theirs; // devices don't keep the service's version number
  // Without room on the device, the checklist is shown as it was loaded.
  let latest: Daily | undefined = loaded;
  try {
    latest = await dbDaily.change(id, (stored) =>
      // The user may have saved an answer during the load, and another phone wiped some at the service.
      isUnsent(stored) ? undefined : restoreLostAnswers(stored, loaded),
    );
    if (latest) noteResentAnswers(latest, loaded); // so that each is restored only once
  } catch (error) {
    logFailure(error);
  }
  if (!latest) return getStoredChecklist(id); // it has that new answer
  return isOfToday(latest) ? latest : null;
}
