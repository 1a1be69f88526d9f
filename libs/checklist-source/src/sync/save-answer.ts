import { dbDaily, dbSumary } from '../clients/databases';
import type { Daily } from '../daily';
import { type NewAnswer, withAnswer } from './with-answer';

/**
 * Puts one answer into the device's copy as that is now, to be sent. The checklist as it was loaded only stands in when
 * the device has none. Gives whether the device has kept the answer.
 */
export async function saveAnswer(loaded: Daily, answer: NewAnswer, user: string): Promise<boolean> {
  const { _id } = loaded;
  try {
    const saved = await dbDaily.change(_id, (stored = loaded) => ({
      ...withAnswer(stored, answer, user),
      sync: false,
    }));
    if (!saved) return false;
    const { completed, pending } = saved;
    await dbSumary.change(_id, (summary) => summary && { ...summary, completed, pending });
    return true;
  } catch (error) {
    console.error('Error adding or updating document:', (error as Error).message);
    return false;
  }
}
