import { generateHash } from '@mobile/ondra-br-common-components';
import { dbDaily, dbSumary } from '../clients/databases';
import { type Daily, isStoredPhoto } from '../daily';
import { unknownChecklists } from './unknown-checklists';
import { type NewAnswer, withAnswer } from './with-answer';

/** New photos go beside the checklist, under names that they keep when the answer is changed. */
function namePhotos(checklistId: string, images: string[]) {
  const files: Record<string, string> = {};
  const names = images.map((image) => {
    if (isStoredPhoto(image)) return image;
    const name = `${checklistId}/${generateHash(image)}`;
    files[name] = image;
    return name;
  });
  return { names, files };
}

/**
 * Puts one answer into the device's copy as that is now, to be sent. The checklist as it was loaded only stands in when
 * the device has none. Gives whether the device has kept the answer.
 *
 * @param answer its new photos as Base64 text
 */
export async function saveAnswer(loaded: Daily, answer: NewAnswer, user: string): Promise<boolean> {
  const { _id } = loaded;
  try {
    const { names, files } = namePhotos(_id, answer.images ?? []);
    const put = (stored = loaded): Daily => ({
      ...withAnswer(stored, { ...answer, images: names }, user),
      sync: false,
    });
    const saved = await dbDaily.change(_id, put, files);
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
