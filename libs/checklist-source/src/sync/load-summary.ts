import { fetchOnce } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import DailyClient from '../clients/daily-client';
import { dbDaily, dbSumary } from '../clients/databases';
import type { Daily } from '../daily';
import { canAnswer, type Executer, typeFilter } from './executer';

/** The store's checklists of today, without their activities and answers. */
export interface Summaries {
  checklists: Daily[];
  /** The checklists could not be loaded, and the device has none either. */
  isUnavailable?: boolean;
}

/** Loads the summaries from the service, or from the device when the service can't be asked. */
export async function loadSummary(executer: Executer): Promise<Summaries> {
  const offered = getOfferedFilter(executer);
  if (!offered) return { checklists: [] };
  try {
    const mayBeOnline = executer.isConnected !== false;
    if (mayBeOnline) {
      return { checklists: sortByType(await fetchSummary(executer, offered)) };
    }
  } catch (error) {
    logFailure(error);
  }
  const checklists = await getStoredSummary(executer);
  return { checklists, isUnavailable: checklists.length === 0 };
}

/** The device's copies, of all types that were loaded: there at once, while the service may take a minute. */
export async function getStoredSummary(executer: Executer): Promise<Daily[]> {
  const offered = getOfferedFilter(executer);
  if (!offered) return [];
  const today = { ...offered, createdAt: { $gte: clock.todayDateString() } };
  const { docs } = await dbSumary.find({ selector: today }).catch(() => ({ docs: [] }));
  return sortByType(docs);
}

/** Leaves out what is no longer offered to this user. Undefined if they may answer no checklists at all. */
function getOfferedFilter(executer: Executer): OfferedFilter | undefined {
  const { storeId } = executer;
  if (storeId === undefined || !canAnswer(executer)) return undefined;
  return { store: storeId, canNotFinish: { $nin: [UserClient.current().login] } };
}

const logFailure = (error: unknown) =>
  console.error('loadChecklistSummaryError: ', (error as Error).message);

/** The opening first, the closing last: `OPEN`, `CUSTOM` and `CLOSE` in the reverse order of the alphabet. */
const sortByType = (checklists: Daily[]) =>
  [...checklists].sort((a, b) => (a.type < b.type ? 1 : a.type > b.type ? -1 : 0));

type OfferedFilter = { store: string; canNotFinish: { $nin: (string | null)[] } };

async function removeOldSummaries(offered: OfferedFilter): Promise<void> {
  const createdAt = { $lt: clock.todayDateString() };
  const { docs } = await dbSumary.find({ selector: { ...offered, createdAt } });
  for (const { _id } of docs) dbSumary.remove(_id); // nobody waits for this
}

async function fetchSummary(executer: Executer, offered: OfferedFilter): Promise<Daily[]> {
  await removeOldSummaries(offered).catch(logFailure);
  const filters = { ...offered, summary: true, ...typeFilter(executer) } as const;
  const answer = await fetchOnce(
    { because: 'The background sync loads them again every few seconds' },
    (readFrom) => readFrom(DailyClient).find({ filters }),
  );
  const unsent = new Set(await dbDaily.findUnsent().catch(() => []));
  return Promise.all(answer.map((summary) => storeSummary(summary, unsent.has(summary._id))));
}

/**
 * Keeps a summary on the device, without `__v`. While answers wait to be sent, only the device knows how many there
 * are, so its own counts stay.
 */
async function storeSummary({ __v, ...summary }: Daily, isUnsent: boolean): Promise<Daily> {
  let counts = {};
  const edit = (stored?: Daily) => {
    if (stored && isUnsent) counts = countsOf(stored);
    return { ...stored, ...summary, ...counts };
  };
  // The summary is also shown if the device has no room to keep it.
  await dbSumary.change(summary._id, edit).catch(logFailure);
  return { ...summary, ...counts };
}

const countsOf = ({ completed, pending, total }: Daily) => ({ completed, pending, total });
