import { clock } from '@mobile/platform';
import DailyClient from '../clients/daily-client';
import { dbDaily } from '../clients/databases';
import type { Daily } from '../daily';
import { type Executer, typeFilter } from './executer';

async function findToday(_id: string): Promise<Daily | undefined> {
  const createdAt = { $gte: clock.todayDateString() };
  return (await dbDaily.find({ selector: { _id, createdAt } })).docs[0];
}

const isUnsent = (daily?: Daily) => daily?.sync === false;

/** A checklist of today to answer. Answers that wait on the device win over what the service has. */
export async function loadChecklist(id: string, executer: Executer): Promise<Daily | null> {
  if (!id) return null;
  if (executer.isConnected && !isUnsent(await findToday(id))) {
    try {
      const filters = { _id: id, summary: true, ...typeFilter(executer) } as const;
      const { __v, ...answer } = await DailyClient.findOne({ filters });
      await dbDaily.change(id, (stored) =>
        // Saved while the answer was on its way.
        isUnsent(stored) ? undefined : { ...stored, ...answer, sync: true },
      );
    } catch (error) {
      console.error('loadOneChecklistError', (error as Error).message);
    }
  }
  return (await findToday(id)) ?? null;
}
