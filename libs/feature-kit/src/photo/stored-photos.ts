import { StorageClient } from '@mobile/ondra-br-common-components';
import { clock, toBase64 } from '@mobile/platform';
import { pendingWork } from '../drafts/form-drafts';
import type { ReadFrom } from '../fetch-once';
import { unwrap, write, writeOnce } from '../write';

/**
 * Photos lie in a file storage, and the records of other services name them. A photo that no record needs is deleted.
 * What happens while a record with a photo is sent:
 * 1. `storePhoto` gives its name.
 * 2. `holdPhoto`, before the record goes out: the service may get the record without an answer, and show the photo.
 *    From then on `deletePhoto` leaves the photo alone.
 * 3. `releasePhoto`, once nothing on the phone refers to the photo, or its record was refused at its only try: an
 *    earlier one may have arrived.
 */

/** Where a photo goes in the file storage. */
export interface PhotoPlace {
  /** Ends in "/". */
  folder: string;
  /** The code of the product on the photo. The photo's name begins with it, or with "undefined". */
  ean?: string | number;
}

/** Gives the name under which the photo is stored; nothing when that failed. */
export async function storePhoto(photo: Blob, { folder, ean }: PhotoPlace) {
  const upload = {
    extension: 'jpeg',
    file: `data:${photo.type};base64,${await toBase64(photo)}`,
    filepath: folder,
    filename: `${ean}_${clock.now().getTime()}`,
  };
  const { status, data } = await writeOnce(
    { because: 'Each try stores the photo under a name of its own' },
    (writeTo) => writeTo(StorageClient).upload(upload),
  );
  return status < 400 ? data?.name : undefined;
}

/** Where a stored photo can be seen; nothing after a failure. */
export async function fetchPhotoAddress(
  readFrom: ReadFrom,
  name: string,
): Promise<string | undefined> {
  const { status, data } = await readFrom(StorageClient).getFileURL(name);
  return status < 400 ? data : undefined;
}

/** Photos have names of their own, whatever the store. */
const sentId = (name: string) => ({ storeId: '', subject: `photo ${name}`, form: 'sent' });

const isHeld = (name: string) => pendingWork.find(sentId(name)) !== undefined;

/** Keeps the photo from being deleted. Gives whether an earlier try to send its record has held it already. */
export async function holdPhoto(name: string): Promise<boolean> {
  const wasHeld = isHeld(name);
  if (!wasHeld) await pendingWork.save(sentId(name), true);
  return wasHeld;
}

export const releasePhoto = (name: string): Promise<void> => pendingWork.remove(sentId(name));

/** Deletes the photo, unless it is held. Nobody hears when that fails. */
export function deletePhoto(name: string): void {
  write({
    hasConflict: async () => isHeld(name),
    findSent: { skippedBecause: 'A photo that nothing refers to does no harm' },
    send: async (writeTo) => unwrap(await writeTo(StorageClient).delete(name)),
  }).catch((error: Error) => console.error(`A photo was not deleted: ${error.message}`));
}
