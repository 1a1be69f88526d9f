import { deletePhoto, type KeptPhoto, latePhotos, storePhoto } from '@mobile/feature-kit';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { photoFile } from '@mobile/platform';
import type { IPreCollectionItem } from './pre-collection-item';
import { subjectOf } from './subject-of';

/** At a competitor's shelf nobody waits for a slow line: the item is noted, and its photo follows. */
export interface LatePhoto {
  photo: KeptPhoto;
  /** Gives its name in the storage, or nothing. */
  upload: Promise<string | undefined>;
}

/** Where photos go, and how they are named. */
export const placeOf = ({ storeCode, ean }: IPreCollectionItem) => ({
  folder: `taskAPC/${storeCode}/`,
  ean,
});

const idOf = (item: IPreCollectionItem, competitor?: ICompetitor) => ({
  ...subjectOf(item, competitor),
  form: 'photo',
});

export const latePhotoOf = (item: IPreCollectionItem, competitor?: ICompetitor) =>
  latePhotos.find(idOf(item, competitor)) as KeptPhoto | undefined;

/** Without a photo there is none any more. */
export const keepLatePhoto = (
  item: IPreCollectionItem,
  competitor?: ICompetitor,
  photo?: KeptPhoto,
): Promise<void> => latePhotos.keep(idOf(item, competitor), photo, undefined);

const underWay = new Set<string>();

interface Follow {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  /** The try that began in the item's form; else there is a new one. */
  upload?: LatePhoto['upload'];
  /** Notes on the item under which name its photo is stored. */
  attach(picture: string): Promise<boolean>;
}

/** Stores the photo of an item that is noted already. Nobody hears when that fails: it stays, for the next try. */
export async function followWithPhoto({ item, competitor, upload, attach }: Follow): Promise<void> {
  const key = JSON.stringify(idOf(item, competitor));
  const photo = latePhotoOf(item, competitor);
  if (!photo || underWay.has(key)) return;
  underWay.add(key);
  try {
    const file = upload ? undefined : await photoFile(photo.base64, photo.type);
    const name = await (file ? storePhoto(file, placeOf(item)) : upload);
    if (!name) return;
    // The user may have taken another one meanwhile, or given the item up.
    const isWanted = latePhotoOf(item, competitor)?.base64 === photo.base64;
    if (!isWanted) deletePhoto(name);
    else if (await attach(name)) await keepLatePhoto(item, competitor);
  } catch (error) {
    console.error('A photo was not stored: ', (error as Error).message);
  } finally {
    underWay.delete(key);
  }
}
