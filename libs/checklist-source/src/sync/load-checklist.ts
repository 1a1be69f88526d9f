import { clock } from '@mobile/platform';
import { dbDaily } from '../clients/databases';
import type { Daily } from '../daily';
import { type Executer, typeFilter } from './executer';
import { fetchDaily } from './fetch-daily';
import { keepCopy, noteSentAgain } from './keep-copy';

const isUnsent = (daily?: Daily) => daily?.sync === false;

/** Nothing as well where the device can't be read, as one that was full when the app began. */
async function read(_id: string): Promise<Daily | undefined> {
  const { docs } = await dbDaily.find({ selector: { _id } }).catch((error: Error) => {
    console.error(error.message);
    return { docs: [] };
  });
  return docs[0];
}

/** One that the service has not dated is taken for today's: it could be answered on no day at all. */
export const isOfToday = ({ createdAt }: Daily) =>
  !createdAt || createdAt >= clock.todayDateString();

/** Whether the device has it, but of an earlier day: nobody can answer it any more. */
export async function isOver(id: string): Promise<boolean> {
  const kept = await read(id);
  return kept !== undefined && !isOfToday(kept);
}

/** The device's copy of a checklist of today. */
export async function keptChecklist(id: string): Promise<Daily | null> {
  const kept = await read(id);
  return kept && isOfToday(kept) ? kept : null;
}

const tellFailure = (error: unknown) =>
  console.error('loadOneChecklistError', (error as Error).message);

/** A checklist of today to answer. Answers that wait on the device win over what the service has. */
export async function loadChecklist(id: string, executer: Executer): Promise<Daily | null> {
  if (!id) return null;
  if (!executer.isConnected || isUnsent(await read(id))) return keptChecklist(id);
  const theirs = await fetchDaily(id, typeFilter(executer)).catch(tellFailure);
  if (!theirs) return keptChecklist(id);
  // A device without room still shows what the service has told.
  const { __v, ...told } = theirs;
  let latest: Daily | undefined = told;
  try {
    latest = await dbDaily.change(id, (stored) =>
      // Saved while the answer was on its way.
      isUnsent(stored) ? undefined : keepCopy(stored, told),
    );
    if (latest) noteSentAgain(latest, told);
  } catch (error) {
    tellFailure(error);
  }
  if (!latest) return keptChecklist(id);
  return isOfToday(latest) ? latest : null;
}
