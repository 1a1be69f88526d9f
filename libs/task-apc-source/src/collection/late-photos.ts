import { deletePhoto, type KeptPhoto, pendingPhotos, storePhoto } from '@mobile/feature-kit';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { compressPhoto } from '@mobile/platform';
import type { IPreCollectionItem } from './pre-collection-item';
import { subjectOf } from './subject-of';

/**
 * Photos that follow later. On a slow line the user doesn't wait for the upload of a photo: the item is noted without
 * it, and the photo stays on the device (`keepLatePhoto`). It is uploaded while the user goes on (`followWithPhoto`),
 * and then attached to the item. If that fails, the list of items tries again.
 */

/** A photo whose upload is still under way. */
export interface LatePhoto {
  photo: KeptPhoto;
  /** Gives the photo's name in the storage, or `undefined` if the upload has failed or the address can't be had. */
  upload: Promise<string | undefined>;
}

/** The folder of an item's photo in the storage, and the code for its name. */
export const placeOf = ({ storeCode, ean }: IPreCollectionItem) => ({
  folder: `taskAPC/${storeCode}/`,
  ean,
});

const idOf = (item: IPreCollectionItem, competitor?: ICompetitor) => ({
  ...subjectOf(item, competitor),
  form: 'photo',
});

/** The photo that still has to be uploaded for an item. */
export const latePhotoOf = (item: IPreCollectionItem, competitor?: ICompetitor) =>
  pendingPhotos.find(idOf(item, competitor)) as KeptPhoto | undefined;

export const keepLatePhoto = (
  item: IPreCollectionItem,
  competitor: ICompetitor | undefined,
  photo: KeptPhoto,
): Promise<void> => pendingPhotos.save(idOf(item, competitor), photo);

/** The photo is uploaded, or no longer wanted. */
export const dropLatePhoto = (item: IPreCollectionItem, competitor?: ICompetitor): Promise<void> =>
  pendingPhotos.remove(idOf(item, competitor));

/** The items whose photos are being uploaded. */
const underWay = new Set<string>();

interface Follow {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  /** The upload that the item's form has begun. Without one, a new upload begins. */
  upload?: LatePhoto['upload'];
  /** Notes the photo's name on the item. Gives whether that worked. */
  attach(picture: string): Promise<boolean>;
}

/**
 * Uploads the late photo of an item and attaches it. The user isn't told of a failure: the photo stays for another try.
 */
export async function followWithPhoto({ item, competitor, upload, attach }: Follow): Promise<void> {
  const key = JSON.stringify(idOf(item, competitor));
  const photo = latePhotoOf(item, competitor);
  if (!photo || underWay.has(key)) return;
  underWay.add(key);
  try {
    const file = upload ? undefined : await compressPhoto(photo.base64, photo.type);
    const name = await (file ? storePhoto(file, placeOf(item)) : upload);
    if (!name) return;
    // The user may have taken another photo meanwhile, or removed the item.
    const isWanted = latePhotoOf(item, competitor)?.base64 === photo.base64;
    if (!isWanted) deletePhoto(name);
    else if (await attach(name)) await dropLatePhoto(item, competitor);
  } catch (error) {
    console.error('A photo was not stored: ', (error as Error).message);
  } finally {
    underWay.delete(key);
  }
}
