import { deletePhoto, type KeptPhoto, pendingPhotos, storePhoto } from '@mobile/feature-kit';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { compressPhoto } from '@mobile/platform';
import { formSubject } from './form-subject';
import type { IPreCollectionItem } from './pre-collection-item';

/**
 * Photos that follow later. On a slow line the user doesn't wait for the upload: the item is noted without its photo,
 * which stays on the device (`saveLatePhoto`), is uploaded while the user goes on (`uploadLatePhoto`), and then
 * attached to the item. If that fails, the list of items tries again.
 */

/** A photo whose upload is still under way. */
export interface LatePhoto {
  photo: KeptPhoto;
  /** The photo's name in the storage, or `undefined` after a failure. */
  runningUpload: Promise<string | undefined>;
}

/** The folder of an item's photo in the file storage, and the code for its name. */
export const photoLocation = ({ storeCode, ean }: IPreCollectionItem) => ({
  folder: `taskAPC/${storeCode}/`,
  ean,
});

const draftId = (item: IPreCollectionItem, competitor: ICompetitor) => ({
  ...formSubject(item, competitor),
  form: 'photo',
});

/** The photo still to be uploaded for an item. */
export const findLatePhoto = (item: IPreCollectionItem, competitor: ICompetitor) =>
  pendingPhotos.find(draftId(item, competitor)) as KeptPhoto | undefined;

export const saveLatePhoto = (
  item: IPreCollectionItem,
  competitor: ICompetitor,
  photo: KeptPhoto,
): Promise<void> => pendingPhotos.save(draftId(item, competitor), photo);

/** The photo is uploaded, or no longer wanted. */
export const removeLatePhoto = (item: IPreCollectionItem, competitor: ICompetitor): Promise<void> =>
  pendingPhotos.remove(draftId(item, competitor));

/** The items whose photos are being uploaded. */
const uploading = new Set<string>();

interface LateUpload {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  /** The upload that the item's form has begun. Without one, a new one begins. */
  runningUpload?: LatePhoto['runningUpload'];
  /** Notes the photo's name on the item. Gives whether that worked. */
  attach(picture: string): Promise<boolean>;
}

/** The user isn't told of a failure: the photo stays for another try. */
export async function uploadLatePhoto({
  item,
  competitor,
  runningUpload,
  attach,
}: LateUpload): Promise<void> {
  const key = JSON.stringify(draftId(item, competitor));
  const photo = findLatePhoto(item, competitor);
  if (!photo || uploading.has(key)) return;
  uploading.add(key);
  try {
    const file = runningUpload ? undefined : await compressPhoto(photo.base64, photo.type);
    const name = await (file ? storePhoto(file, photoLocation(item)) : runningUpload);
    if (!name) return;
    // The user may have taken another photo meanwhile, or removed the item.
    const isWanted = findLatePhoto(item, competitor)?.base64 === photo.base64;
    if (!isWanted) deletePhoto(name);
    else if (await attach(name)) await removeLatePhoto(item, competitor);
  } catch (error) {
    console.error('A photo was not stored: ', (error as Error).message);
  } finally {
    uploading.delete(key);
  }
}
