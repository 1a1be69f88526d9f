import { generateHash } from '@mobile/ondra-br-common-components';
import { dbDaily, dbSumary } from '../clients/databases';
import type { Daily } from '../daily';
import type { Pictures } from './answer-draft';
import { unknownChecklists } from './unknown-checklists';
import { type NewAnswer, withAnswer } from './with-answer';

/** A new photo's name until it is stored at the service. */
export const nameOfPicture = (checklistId: string, picture: string): string =>
  `${checklistId}/${generateHash(picture)}`;

/**
 * Puts one answer into the device's copy as that is now, to be sent. The checklist as it was loaded only stands in when
 * the device has none. Gives whether the device has kept the answer.
 *
 * @param pictures those of its photos that the service doesn't have; they go beside the checklist
 */
export async function saveAnswer(
  loaded: Daily,
  answer: NewAnswer,
  user: string,
  pictures: Pictures = {},
): Promise<boolean> {
  const { _id } = loaded;
  try {
    const put = (stored = loaded): Daily => ({
      ...withAnswer(stored, answer, user),
      sync: false,
    });
    const named = Object.entries(pictures).filter(([name]) => answer.images?.includes(name));
    const saved = await dbDaily.change(_id, put, Object.fromEntries(named));
    if (!saved) return false;
    unknownChecklists.delete(_id);
    const { completed, pending } = saved;
    await dbSumary.change(_id, (summary) => summary && { ...summary, completed, pending });
    return true;
  } catch (error) {
    console.error('Error adding or updating document:', (error as Error).message);
    return false;
  }
}
