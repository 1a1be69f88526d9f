import { generateHash } from '@mobile/ondra-br-common-components';
import { dbDaily, dbSumary } from '../clients/databases';
import type { Daily } from '../daily';
import type { Pictures } from './answer-draft';
import { refusedChecklists } from './refused-checklists';
import { type NewAnswer, withAnswer } from './with-answer';

/** A new photo's name until it is stored at the service. */
export const nameOfPicture = (checklistId: string, picture: string): string =>
  `${checklistId}/${generateHash(picture)}`;

/**
 * Puts one answer into the device's copy as that is now, to be sent. The checklist as it was loaded only stands in when
 * the device has none. Raises when the device can't keep the answer.
 *
 * @param pictures those of its photos that the service doesn't have; they go beside the checklist
 */
export async function saveAnswer(
  loaded: Daily,
  answer: NewAnswer,
  user: string,
  pictures: Pictures = {},
): Promise<void> {
  const { _id } = loaded;
  let counts = {};
  const put = (stored = loaded): Daily => {
    const saved = withAnswer(stored, answer, user);
    counts = { completed: saved.completed, pending: saved.pending };
    return { ...saved, sync: false };
  };
  const named = Object.entries(pictures).filter(([name]) => answer.images?.includes(name));
  await dbDaily.change(_id, put, Object.fromEntries(named));
  refusedChecklists.delete(_id);
  // The answer is kept: that the lists count it late is no reason to give it again.
  await dbSumary
    .change(_id, (summary) => summary && { ...summary, ...counts })
    .catch(console.error);
}
