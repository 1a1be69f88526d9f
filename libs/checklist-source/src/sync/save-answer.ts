import { generateHash } from '@mobile/ondra-br-common-components';
import { dbDaily, dbSumary } from '../clients/databases';
import type { Daily } from '../daily';
import type { PhotoFiles } from './answer-draft';
import { refusedChecklists } from './refused-checklists';
import { type NewAnswer, withAnswer } from './with-answer';

/** A new photo's name until it is stored at the service. */
export const createPhotoName = (checklistId: string, picture: string): string =>
  `${checklistId}/${generateHash(picture)}`;

/**
 * Puts an answer into the device's copy of the checklist, and marks that to be sent. Throws when the device has no
 * room.
 * @param loaded the checklist on the screen, used when the device has no copy
 * @param photoFiles contents of the photos that the service doesn't have yet
 */
export async function saveAnswer(
  loaded: Daily,
  answer: NewAnswer,
  userName: string,
  photoFiles: PhotoFiles = {},
): Promise<void> {
  const { _id } = loaded;
  let counts = {};
  const put = (stored = loaded): Daily => {
    const saved = withAnswer(stored, answer, userName);
    counts = { completed: saved.completed, pending: saved.pending };
    return { ...saved, sync: false };
  };
  const named = Object.entries(photoFiles).filter(([name]) => answer.images?.includes(name));
  await dbDaily.change(_id, put, Object.fromEntries(named));
  refusedChecklists.delete(_id); // so that the new answer is sent without delay
  // If this fails, the lists only count the answer later.
  await dbSumary
    .change(_id, (summary) => summary && { ...summary, ...counts })
    .catch(console.error);
}
